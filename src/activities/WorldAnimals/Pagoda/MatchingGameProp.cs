namespace Mobbi.WorldAnimals;

/// <summary>An animal that waits behind a door. It and its double look at each other, and are glad or sorry.</summary>
public class MatchingGameProp : Animal, IMatchingGameProp
{
    Coroutine? reaction;
    Coroutine? celebrating;
    int matchingIndex = -1;

    /// <summary>The point of it that comes to stand on the door's.</summary>
    public Transform? doorEdgeRef;

    public SoundClip? matchedAudioClip;
    public SoundClip? mismatchedAudioClip;

    public virtual void SetMatchingIndex(int i) => matchingIndex = i;

    public virtual int GetMatchingIndex() => matchingIndex;

    public virtual void Matched(MatchingGameProp other) => Restart(ref reaction, ReactTo(other));

    public virtual void Mismatched(MatchingGameProp other) => Restart(ref reaction, ReactTo(other));

    public void RevealInDoor(PagodaDoor door)
    {
        var target = door.doorEdgeRefTransform;
        var foot = (doorEdgeRef?.LocalPosition ?? default) * Transform.Scale;
        Transform.SetPose(target.Position - Vector3.Transform(foot, target.Rotation), target.Rotation);
        Object.IsActive = true;
        ResetNeckRotations();
        LookAround();
    }

    /// <summary>Out of sight until a door is given to it.</summary>
    public void Hide()
    {
        StopCelebrating();
        Object.IsActive = false;
    }

    public override void OnTap(PointerEvent eventData)
    {
        base.OnTap(eventData);
        ReactToTap();
    }

    public void ReactToTap() => Trigger("TapReact", .15f);

    public void FreakOut() => animator.SetTrigger("Freak");

    /// <summary>Is glad over and over.</summary>
    public void Celebrate() => Restart(ref celebrating, BeGlad());

    public void StopCelebrating() => celebrating?.Stop();

    IEnumerator<Wait> ReactTo(MatchingGameProp other)
    {
        var game = MatchingPairGameController.Instance!;
        bool isSecond = game.ReactionCount++ % 2 == 1;
        ToIdle();
        yield return Wait.Seconds(.5f);
        yield return Over(isSecond ? 1.45f : 1, _ => ObjectOfInterest ??= other.HeadTransform);
        LookAround();
        if (matchingIndex != other.matchingIndex)
        {
            animator.SetTrigger("NegativeReact");
            PlayOnce(mismatchedAudioClip);
            yield break;
        }
        animator.SetTrigger("Happy");
        if (isSecond)
        {
            game.monkey.CelebrateOneShot(playAudio: true);
            game.babyPanda.CelebrateOneShot();
            game.adultPanda.CelebrateOneShot();
        }
        else PlayOnce(matchedAudioClip);
    }

    IEnumerator<Wait> BeGlad()
    {
        while (true)
        {
            animator.SetTrigger("Happy");
            yield return Wait.Seconds(Chance.Range(2, 4f));
        }
    }
}
