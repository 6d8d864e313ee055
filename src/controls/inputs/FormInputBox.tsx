import { styled } from '@mui/material/styles';

/** Room for one control; the texts under it are small. */
export const FormInputBox = styled('div')({ margin: '1rem 0', fontSize: '0.7rem' });
