namespace Mobbi;

/// <summary>A gull that squawks when it is touched, and bounces or lets something drop.</summary>
public class ScreenCrossingSeagull : ScreenCrosser
{
    const float ChanceToPoop = .4f, TriggerTime = .2f;

    static readonly int BounceAnimation = Animator.Hash("Bounce"), PoopAnimation = Animator.Hash("WagTail");
    static readonly Wait timeToSquawk = Wait.Seconds(.5f), poopDelay = Wait.Seconds(.25f), timeToPoop = Wait.Seconds(2.5f);

    bool isDoingAction;

    public ParticleSystem? poopParticles;

    /// <summary>Answers to "Bounce" and "WagTail".</summary>
    public Animator? animator;

    public SoundClip[] squawkSounds = [];

    public SoundSource? oneShotAudio, flyLoop;

    protected override void OnTapped()
    {
        if (isDoingAction) return;
        oneShotAudio.OrNone()?.PlayOneShot(squawkSounds.RandomElement());
        Run(Chance.Share < ChanceToPoop ? Poop() : Bounce());
    }

    protected override void OnEnabled() => flyLoop.OrNone()?.Play();

    protected override void OnDisabled()
    {
        base.OnDisabled();
        StopRoutines();
        isDoingAction = false;
        flyLoop.OrNone()?.Stop();
    }

    protected override bool SetUp()
    {
        if (!base.SetUp()) return false;
        Transform.LocalAngles = Transform.LocalAngles.With(y: currentDirection == Direction.RIGHT ? 90 : 270);
        return true;
    }

    IEnumerator<Wait> Bounce()
    {
        isDoingAction = true;
        Trigger(BounceAnimation);
        yield return timeToSquawk;
        isDoingAction = false;
    }

    IEnumerator<Wait> Poop()
    {
        isDoingAction = true;
        Trigger(PoopAnimation);
        yield return poopDelay;
        poopParticles.OrNone()?.Play();
        yield return timeToPoop;
        isDoingAction = false;
    }

    void Trigger(int trigger)
    {
        animator!.SetTrigger(trigger);
        Run(Utils.ResetTrigger(animator, trigger, TriggerTime));
    }
}
