namespace Mobbi.NumberTrain;

/// <summary>
/// Base class for presents that open and play an effect, such as confetti, while pressed. A present also opens now and then in a rider's
/// hands, and occasionally hops and rattles when left alone.
/// </summary>
public abstract class Present : CelebrationProp
{
    /// <summary>Duration of the hop before a rattle, in seconds.</summary>
    const float HopSeconds = .7f;

    /// <summary>Minimum and maximum random delay between rattles, in seconds.</summary>
    static readonly FloatRange rattlePauses = (9, 20);

    /// <summary>Looping sound of the present's effect.</summary>
    public FadingLoop loop = null!;

    public Animator animator = null!;

    public SoundClip rattleClip = null!;

    /// <summary>Coroutine that opens the present, plays its effect and closes it again. Null before the first time.</summary>
    Coroutine? opening;

    /// <summary>Whether the train is at the party, and nobody is holding the present.</summary>
    bool IsLeftAlone => !IsHeld && Holder is null && Train.Instance.CurrentStation is CelebrationStation;

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        OpenFor(float.PositiveInfinity);
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        if (pointer == touchEventData) OpenFor(.3f);
        base.OnPointerUp(pointer);
    }

    public override void Demonstrate() => OpenFor(2);

    protected override void OnStarted()
    {
        base.OnStarted();
        RunCoroutine(RattleRepeatedly());
    }

    /// <summary>Starts or stops the present's effect, such as confetti.</summary>
    protected abstract void SetPlaying(bool on);

    // Opens the present and plays its effect for a duration in seconds. Replaces an effect that is still playing.
    void OpenFor(float seconds) => Restart(ref opening, KeepOpen(seconds));

    IEnumerator<Wait> KeepOpen(float seconds)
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
            yield return Wait.Seconds(rattlePauses.Lerp(GameRandom.NextValue));
            if (!IsLeftAlone) continue;
            animator.SetTrigger("Bounce");
            yield return Wait.Seconds(HopSeconds);
            if (!IsLeftAlone) continue;
            animator.SetTrigger("Shake");
            Train.Instance.PlayClip(rattleClip);
        }
    }
}
