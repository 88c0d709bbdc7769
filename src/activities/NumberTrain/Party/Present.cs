namespace Mobbi.NumberTrain;

/// <summary>
/// A present that is open and does its trick while it is pressed, and for whoever holds it. Left alone, it rattles now and then.
/// </summary>
public abstract class Present : CelebrationProp
{
    /// <summary>Seconds that it hops before it rattles.</summary>
    const float Hop = .7f;

    /// <summary>Seconds between two rattles.</summary>
    static readonly FloatRange rattlePauses = (9, 20);

    /// <summary>Heard while it is at work.</summary>
    public FadingLoop loop = null!;

    public Animator animator = null!;

    public SoundClip rattleClip = null!;

    Coroutine? work;

    bool IsLeftAlone => !IsDragged && PreviousHolder is null && Train.Instance.CurrentStation is CelebrationStation;

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        Work(float.PositiveInfinity);
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        Work(.3f);
        base.OnPointerUp(pointer);
    }

    public override void DelightTriggered() => Work(2);

    protected override void OnStarted()
    {
        base.OnStarted();
        Run(RattleRepeatedly());
    }

    /// <summary>Begins its trick, or ends it.</summary>
    protected abstract void SetPlaying(bool on);

    // In place of any time before.
    void Work(float seconds) => Restart(ref work, WorkOn(seconds));

    IEnumerator<Wait> WorkOn(float seconds)
    {
        animator.SetBool("IsOpen", true);
        SetPlaying(on: true);
        yield return Wait.Seconds(seconds);
        SetPlaying(on: false);
        animator.SetBool("IsOpen", false);
    }

    IEnumerator<Wait> RattleRepeatedly()
    {
        while (true)
        {
            yield return Wait.Seconds(rattlePauses.Lerp(Chance.Value));
            if (!IsLeftAlone) continue;
            // Whatever is in there wants out.
            animator.SetTrigger("Bounce");
            yield return Wait.Seconds(Hop);
            if (!IsLeftAlone) continue;
            animator.SetTrigger("Shake");
            Train.Instance.PlayClip(rattleClip);
        }
    }
}
