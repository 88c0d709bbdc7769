namespace Mobbi.ConstructionSite;

/// <summary>Plays a worker's visit to the toilet behind the closed door, with its sounds and a final flush.</summary>
sealed class ToiletUse(Toilet toilet, WorkerAtLunch occupant)
{
    /// <summary>Coroutine that runs until the worker has finished, or until the door is opened.</summary>
    public IEnumerator<Wait> Play()
    {
        bool isNumberOne = GameRandom.Range(0, 4) == 0;
        yield return Wait.For(isNumberOne ? Pee() : Poo());
        yield return Wait.Seconds(1);
        Flush();
        yield return Wait.Seconds(3);
        if (toilet.Occupant == occupant) occupant.FinishToilet();
    }

    IEnumerator<Wait> Pee()
    {
        const float SecondsAfterFart = 3;
        float duration = toilet.numberOneDuration;
        yield return Wait.Seconds(1);
        try
        {
            toilet.peeLoopSource.Play();
            occupant.ExpressionChange(HumanExpression.Pleased, duration);
            occupant.CloseEyes(duration - 1);
            yield return Wait.Seconds(duration - SecondsAfterFart);
            if (GameRandom.Happens(.5f)) toilet.Play(toilet.fartClips);
            yield return Wait.Seconds(SecondsAfterFart);
        }
        finally
        {
            toilet.peeLoopSource.Stop();
            occupant.ReleaseExpression();
        }
    }

    IEnumerator<Wait> Poo()
    {
        float elapsed = 0;
        float pause = 1;
        while (elapsed + pause < toilet.numberTwoDuration)
        {
            yield return Wait.Seconds(pause);
            elapsed += pause;
            PlayRandomPooSound();
            pause = GameRandom.Range(3, 5f);
        }
        yield return Wait.Seconds(toilet.numberTwoDuration - elapsed);
    }

    void PlayRandomPooSound()
    {
        int roll = GameRandom.Range(0, 5);
        if (roll == 0) toilet.Play(toilet.fartClips);
        else toilet.RunCoroutine(toilet.PushAndPlayClip(roll == 1 ? toilet.fartClips : toilet.plopClips, occupant));
    }

    void Flush()
    {
        toilet.Play(toilet.flushClip);
        toilet.Play(toilet.splashClips);
        toilet.splashParticles.Emit(16);
    }
}
