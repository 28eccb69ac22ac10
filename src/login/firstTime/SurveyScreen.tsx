/*
 * Shows one slide per survey question and moves on a short while after an answer. The index picks
 * the visible slide, and an answer starts a timer that either raises the index or, after the final
 * question, calls onComplete.
 */
import { useEffect, useRef, useState } from 'react';
import { setShowedSignupSurvey } from '../../telemetry/userProperties';
import { Slide, Slides } from '../../ui/Slides';
import { SurveyQuestionScreen } from './SurveyQuestionScreen';
import type { SurveyQuestion } from './signupSurvey';

/** Lets people see what they chose before it slides away. */
const ADVANCE_MS = 500;

interface Props {
  questions: SurveyQuestion[];
  onComplete: () => void;
}

/** Asks somebody new a few questions, one after the other. */
export function SurveyScreen({ questions, onComplete }: Props) {
  const [index, setIndex] = useState(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    setShowedSignupSurvey(true);
    // A step still pending at unmount is dropped, so onComplete can't fire once the screen is
    // gone.
    return () => clearTimeout(timer.current);
  }, []);

  function advance() {
    // Without this, two quick answers to the last question would call onComplete twice.
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      if (index + 1 < questions.length) setIndex(index + 1);
      else onComplete();
    }, ADVANCE_MS);
  }

  const pages = questions.map((question, index) => ({ name: String(index), question }));
  return (
    <Slides current={String(index)} order={pages.map(({ name }) => name)}>
      {pages.map(({ name, question }) => (
        <Slide key={name} name={name}>
          <SurveyQuestionScreen question={question} onAnswered={advance} />
        </Slide>
      ))}
    </Slides>
  );
}
