namespace Mobbi.PlayHouse;

/// <summary>Makes a kid dropped onto the bed bounce several times, with tricks in mid-air.</summary>
sealed class BedBouncing(BedroomKid kid)
{
    const float FallSeconds = .4f;
    const float BounceSeconds = 2.75f;

    /// <summary>Duration of the slow motion at the top of each bounce, in seconds.</summary>
    const float SlowMotionSeconds = .1f;

    const float HeightScale = 1.25f;

    /// <summary>Progress of the bouncing after which the bounces are too low for tricks, from 0 to 1.</summary>
    const float LastTrickProgress = .75f;

    /// <summary>Progress of the bouncing up to which the kid does acrobatic tricks, such as a backflip, from 0 to 1.</summary>
    const float LastAcrobaticProgress = .5f;

    /// <summary>Progress of the bouncing up to which the kid cheers at the top of each bounce, from 0 to 1.</summary>
    const float LastCheerProgress = .3f;

    static readonly string[] acrobaticTricks = ["SpinCouch", "AlternateCouch", "BackflipCouch"];

    bool isRising;

    /// <summary>Remaining time of the slow motion, in seconds. Negative at normal speed.</summary>
    float slowMotionLeft;

    public bool IsBouncing { get; private set; }

    /// <summary>Coroutine that makes the kid fall onto the bed, bounce, and come to rest.</summary>
    public IEnumerator<Wait> BounceOnBedRoutine()
    {
        var peg = kid.bed.childPeg;
        var bedPosition = peg.Transform.Position;
        kid.ReleaseExpression();
        kid.TryReserve(peg);
        SetBouncing(true);
        kid.Transform.Rotation = peg.Transform.Rotation;
        try
        {
            yield return FallOntoBed(bedPosition);
            kid.IsInAir = false;
            HitMattress();
            slowMotionLeft = 0;
            for (float time = 0; time < BounceSeconds; time += AdvanceSlowMotion())
            {
                MoveTo(time / BounceSeconds, bedPosition);
                yield return Wait.NextFrame;
            }
            kid.Transform.Position = bedPosition;
            Finish();
        }
        finally
        {
            kid.Reservations.Release(peg);
            SetBouncing(false);
        }
    }

    Coroutine FallOntoBed(Vector3 bedPosition)
    {
        var startPosition = bedPosition with { Y = kid.Transform.Position.Y };
        return kid.Over(FallSeconds,
            progress => kid.Transform.Position = Vector3.Lerp(startPosition, bedPosition, Easing.Quadratic.In(progress)));
    }

    void SetBouncing(bool isBouncing)
    {
        IsBouncing = isBouncing;
        kid.animator.SetBool("OverEnvironment", isBouncing);
        kid.animator.SetBool("OnCouch", isBouncing);
    }

    void HitMattress()
    {
        isRising = true;
        kid.bed.Bounce();
        kid.room.PlayOneShot(kid.bounceClip);
    }

    /// <summary>Advances the slow motion by one frame.</summary>
    /// <returns>Time by which the bouncing advances in this frame, in seconds. Half the frame time during the slow motion.</returns>
    float AdvanceSlowMotion()
    {
        slowMotionLeft -= Time.Delta;
        return slowMotionLeft > 0 ? Time.Delta / 2 : Time.Delta;
    }

    /// <summary>Moves the kid to a point in the bouncing, and triggers the trick or the landing there, if any.</summary>
    /// <param name="progress">Progress of the whole bouncing, from 0 to 1.</param>
    void MoveTo(float progress, Vector3 bedPosition)
    {
        kid.Transform.Position = bedPosition.Add(y: HeightAt(progress));
        if (IsNearPeak(progress)) StartTrick(progress);
        else if (HasLanded(progress)) HitMattress();
    }

    float HeightAt(float progress) => kid.bedBounce.Evaluate(progress) * HeightScale;

    /// <summary>
    /// Whether the kid is about to reach the top of a bounce. Always false for the last bounces, which are too low for tricks.
    /// </summary>
    bool IsNearPeak(float progress)
    {
        const float LookAhead = .1f;
        return isRising && progress <= LastTrickProgress && HeightAt(progress) > HeightAt(progress + LookAhead);
    }

    /// <summary>Starts a trick at the top of a bounce, in slow motion.</summary>
    void StartTrick(float bounceProgress)
    {
        isRising = false;
        slowMotionLeft = SlowMotionSeconds;
        string trick = bounceProgress < LastAcrobaticProgress ? GameRandom.Pick(acrobaticTricks) : "StandardCouch";
        kid.SetTriggerBriefly(trick, resetAfter: .1f);
        if (bounceProgress < LastCheerProgress) kid.PlayAudio(BedroomKidAudio.Excited);
    }

    bool HasLanded(float progress)
    {
        const float MattressHeight = .1f;
        return !isRising && HeightAt(progress) < MattressHeight;
    }

    /// <summary>Ends the bouncing. The kid wobbles and comes to rest.</summary>
    public void Finish()
    {
        kid.PlayAudio(BedroomKidAudio.Exhale);
        kid.StartNow("EndCouch");
        kid.bed.StopBouncing();
    }
}
