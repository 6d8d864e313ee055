import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { ownProps } from '../../core/style/ownProps';

interface ButtonLook {
  $variant?: 'outlined' | 'text';
  /** Name of a colour variable, "--primary". */
  $bgColor: string;
  $colorMtl: string;
  $disabled?: boolean;
  $noPadding?: boolean;
}

const BriselButtonStyle = styled(
  Button,
  ownProps,
)<ButtonLook>(({ $variant, $bgColor, $colorMtl, $disabled, $noPadding }) => {
  const colour = $variant ? `var(${$bgColor})` : $colorMtl;
  const fill = $variant ? 'transparent' : `var(${$bgColor})`;
  const shadow = $variant === 'text' ? 'none' : '0 1px 3px rgb(0 0 0 / 20%)';
  return {
    minHeight: 44,
    borderRadius: '3rem',
    textTransform: 'none',
    color: colour,
    border: $variant === 'text' ? 'none' : `1px solid ${colour}`,
    backgroundColor: fill,
    boxShadow: shadow,
    '&:hover': { backgroundColor: fill, boxShadow: shadow, filter: 'brightness(0.95)' },
    '&.Mui-disabled': $disabled ? { color: colour, borderColor: colour, boxShadow: shadow } : {},
    padding: $noPadding ? 0 : '0.4rem 1.25rem',
  };
});

interface BriselButtonProps {
  tone?: 'red' | 'light';
  /** Name of a colour variable, "--action"; wins over the tone. */
  bgColor?: string;
  variant?: 'outlined' | 'text';
  disabled?: boolean;
  onClick?: (event: React.MouseEvent<HTMLButtonElement>) => void;
  stopPropagation?: boolean;
  type?: 'button' | 'submit' | 'reset';
  startIcon?: React.ReactNode;
  style?: React.CSSProperties;
  noPadding?: boolean;
  squareBtn?: boolean;
  children?: React.ReactNode;
}

const toneColours = { red: '--orla-red', light: '--very-light-grey' };

export function BriselButton(props: BriselButtonProps) {
  const { tone, variant, disabled, squareBtn, startIcon, children, type = 'button' } = props;
  const toneColour = disabled ? '--very-light-grey' : tone ? toneColours[tone] : '--primary';
  const squareLook = { borderRadius: 15, padding: 0, flexDirection: 'column' } as const;

  return (
    <BriselButtonStyle
      $variant={variant}
      $bgColor={props.bgColor ?? toneColour}
      $colorMtl={disabled || tone === 'light' ? 'var(--dark-grey)' : 'white'}
      $disabled={disabled}
      $noPadding={props.noPadding || squareBtn}
      type={type}
      disabled={disabled}
      startIcon={squareBtn ? undefined : startIcon}
      style={{ ...(squareBtn && squareLook), ...props.style }}
      onClick={(event) => {
        if (props.stopPropagation) event.stopPropagation();
        props.onClick?.(event);
      }}
    >
      {squareBtn && startIcon}
      <Typography variant="button" component="span">
        {children}
      </Typography>
    </BriselButtonStyle>
  );
}
