import { cleanup, configure } from '@testing-library/react';
import { afterEach } from 'vitest';
import { dismissToast, toastSource } from '../src/core/page/notify';

configure({ asyncUtilTimeout: 5000 });

afterEach(() => {
  cleanup();
  while (toastSource.read()) dismissToast();
});
