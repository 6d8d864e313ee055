import icon from '../../../assets/brs/assets/brisel-icon-brs.svg?no-inline';
import logo from '../../../assets/brs/assets/brisel-logo-brs.svg?no-inline';
import makerLogo from '../../../assets/brs/assets/orlatek_logo-brs.svg?no-inline';
import { briselAppName } from '../launch/buildSettings';

interface LogoProps {
  height: number | string;
}

const LogoImage = ({ imgUrl, alt, height }: LogoProps & { imgUrl: string; alt: string }) => (
  <img src={imgUrl} alt={alt} draggable={false} style={{ display: 'block', height }} />
);

export const BriselAppIcon = (props: LogoProps) => (
  <LogoImage imgUrl={icon} alt={`icone ${briselAppName}`} {...props} />
);

export const BriselAppLogo = (props: LogoProps) => <LogoImage imgUrl={logo} alt="logo Brisel" {...props} />;

export const BriselMakerLogo = (props: LogoProps) => <LogoImage imgUrl={makerLogo} alt="logo Orlatek" {...props} />;
