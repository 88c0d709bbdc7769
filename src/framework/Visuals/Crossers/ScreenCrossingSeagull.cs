namespace Mobbi;

/// <summary>Seagull that crosses the screen. When tapped, it squawks, and bounces or poops.</summary>
public class ScreenCrossingSeagull : ScreenCrosser
{
    const float ChanceToPoop = .4f;

    // Delay after which a trigger of the seagull's animator is reset, so that it does not fire late, in seconds.
    const float TriggerTime = .2f;

    static readonly int BounceAnimation = Animator.Hash("Bounce");
    static readonly int PoopAnimation = Animator.Hash("WagTail");
    static readonly Wait timeToSquawk = Wait.Seconds(.5f);
    static readonly Wait poopDelay = Wait.Seconds(.25f);
    static readonly Wait timeToPoop = Wait.Seconds(2.5f);

    public ParticleSystem? poopParticles;

    /// <summary>Animator of the seagull, with the triggers "Bounce" and "WagTail".</summary>
    public Animator animator = null!;

    public SoundClip[] squawkSounds = [];

    public SoundSource? oneShotAudio;
    public SoundSource? flyLoop;

    Coroutine? reaction;

    /// <summary>Whether the seagull is still reacting to a tap, by bouncing or pooping.</summary>
    protected bool IsDoingAction => reaction is { IsRunning: true };

    protected override bool SetUp()
    {
        if (!base.SetUp()) return false;
        FaceDirection();
        return true;
    }

    protected override void OnEnabled() => flyLoop.AliveOrNull()?.Play();

    protected override void OnTapped()
    {
        if (IsDoingAction) return;
        Squawk();
        Restart(ref reaction, GameRandom.NextValue < ChanceToPoop ? Poop() : Bounce());
    }

    protected void Squawk() => oneShotAudio.AliveOrNull()?.PlayOneShot(squawkSounds.RandomElement());

    IEnumerator<Wait> Bounce()
    {
        Trigger(BounceAnimation);
        yield return timeToSquawk;
    }

    IEnumerator<Wait> Poop()
    {
        Trigger(PoopAnimation);
        yield return poopDelay;
        poopParticles.AliveOrNull()?.Play();
        yield return timeToPoop;
    }

    void Trigger(int trigger)
    {
        animator.SetTrigger(trigger);
        After(TriggerTime, () => animator.ResetTrigger(trigger));
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        StopCoroutines();
        flyLoop.AliveOrNull()?.Stop();
    }
}
