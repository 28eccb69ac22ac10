import type { ReactNode } from 'react';
import { Slide, Slides } from '../../ui/Slides';
import { getPagerSteps, type LoginStep } from '../signIn/loginState';

interface PagerProps {
  step: LoginStep;
  isFirstTimeUser: boolean;
  /** One `LoginSlot` for each step, in their order. */
  children: ReactNode;
}

/** The pages of the login, side by side. */
export const LoginPager = ({ step, isFirstTimeUser, children }: PagerProps) => (
  <Slides current={step} order={getPagerSteps(isFirstTimeUser)}>
    {children}
  </Slides>
);

export const LoginSlot = ({ step, children }: { step: LoginStep; children?: ReactNode }) => (
  <Slide name={step}>{children}</Slide>
);
