namespace Mobbi.WorldAnimals;

/// <summary>
/// Animal behind a door of the pagoda. When two doors are open, their animals look at each other and react to whether they match.
/// </summary>
public class MatchingGameProp : Animal, IMatchingGameProp
{
    /// <summary>Point of the animal to align with the threshold of its door. Null for the animal's origin.</summary>
    public Transform? doorEdgeRef;

    public SoundClip? matchedAudioClip;
    public SoundClip? mismatchedAudioClip;

    Coroutine? reaction;
    Coroutine? celebrating;
    int matchingIndex = -1;

    static MatchingPairGameController Game => MatchingPairGameController.Instance!;

    public virtual void SetMatchingIndex(int i) => matchingIndex = i;

    public virtual int GetMatchingIndex() => matchingIndex;

    /// <summary>Places the animal behind a door that the player has opened.</summary>
    public void RevealInDoor(PagodaDoor door)
    {
        var threshold = door.doorEdgeRefTransform;
        var offset = (doorEdgeRef?.LocalPosition ?? default) * Transform.Scale;
        Transform.SetPose(threshold.Position - Vector3.Transform(offset, threshold.Rotation), threshold.Rotation);
        Object.IsActive = true;
        ResetNeckRotations();
        LookAround();
    }

    public override void OnTap(PointerEvent eventData)
    {
        base.OnTap(eventData);
        ReactToTap();
    }

    public void ReactToTap() => SetTriggerBriefly("TapReact", resetAfter: .15f);

    public virtual void Matched(MatchingGameProp other) => StartReaction(other, isMatch: true);

    public virtual void Mismatched(MatchingGameProp other) => StartReaction(other, isMatch: false);

    void StartReaction(MatchingGameProp other, bool isMatch)
    {
        Restart(ref reaction, ReactTo(other, isMatch, isSecond: !Game.IsBehindFirstDoor(this)));
    }

    /// <summary>Coroutine in which the animal looks at another animal and then reacts.</summary>
    /// <param name="isSecond">Whether this animal's door was the second one opened in the turn. The animal then reacts later, together with
    /// the spectators.</param>
    IEnumerator<Wait> ReactTo(MatchingGameProp other, bool isMatch, bool isSecond)
    {
        ToIdle();
        yield return Wait.Seconds(.5f);
        yield return Over(isSecond ? 1.45f : 1, _ => ObjectOfInterest ??= other.HeadTransform);
        LookAround();
        if (!isMatch)
        {
            animator.SetTrigger("NegativeReact");
            PlayOnce(mismatchedAudioClip);
            yield break;
        }
        animator.SetTrigger("Happy");
        if (isSecond) Game.Spectators.CelebrateOneShot();
        else PlayOnce(matchedAudioClip);
    }

    public void FreakOut() => animator.SetTrigger("Freak");

    /// <summary>Makes the animal cheer at intervals until <see cref="StopCelebrating"/> is called.</summary>
    public void Celebrate() => Restart(ref celebrating, CheerPeriodically());

    IEnumerator<Wait> CheerPeriodically()
    {
        while (true)
        {
            animator.SetTrigger("Happy");
            yield return Wait.Seconds(GameRandom.Range(2, 4f));
        }
    }

    public void StopCelebrating() => celebrating?.Stop();

    /// <summary>Hides the animal until it is placed behind a door again.</summary>
    public void Hide()
    {
        StopCelebrating();
        Object.IsActive = false;
    }
}
