import { styled } from '@mui/material/styles';

/** The room for one control, with small print for the texts under it. */
export const FormInputBox = styled('div')({ margin: '1rem 0', fontSize: '0.7rem' });
