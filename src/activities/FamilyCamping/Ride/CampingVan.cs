using R3;
using Toybox.Toys.Effects;

namespace Mobbi.FamilyCamping;

/// <summary>The van on the road. Three taps in a row give a rainbow, a spurt and a rude puff in any order; a flick sends it on.</summary>
public sealed class CampingVan : Component, IPointerClick, IPointerUp, IDrag
{
    /// <summary>Pixels to the right in the last frame of a touch.</summary>
    const float SwipeDistanceTrigger = 15;

    /// <summary>Of the scenery, and in degrees a frame of the wheels.⧉2</summary>
    const float CruisingSpeed = 5;
    const float SpurtSpeed = 8;

    public readonly ReactiveProperty<bool> OnDrivingOffScreen = new(false);

    public Animator animator = null!;
    public List<Transform> wheelsTransforms = [];
    public Transform startPosition = null!;
    public Transform mainPosition = null!;
    public Transform endPosition = null!;
    public RainbowTrail rainbowBoost = null!;
    public VanTransitionCharacter vanDriver = null!;
    public List<VanTransitionCharacter> vanPassengers = [];
    public ParticleSystem fartParticle = null!;
    public ParallaxingController scenery = null!;

    readonly List<ReactionType> reactionTypes = [ReactionType.RainbowBoost, ReactionType.Accelerate, ReactionType.Fart];
    readonly Queue<ReactionType> queuedReactions = [];
    float wheelSpinningSpeed = CruisingSpeed;
    float lastPull;
    long lastPullFrame;
    bool isLeaving;

    public enum ReactionType { RainbowBoost, Accelerate, Fart }

    public static class AudioId
    {
        public const string SmokeFart = "VanSmokeFart";
        public const string Giggle = "VanGiggleVO";
        public const string Startled = "VanStartledVO";
        public const string Oh = "VanWoooVO";
        public const string We = "VanWeeeVO";
        public const string Rainbow = "RainbowBoost";
    }

    public bool IsDrivingOnScreen { get; private set; }

    /// <summary>What it does just now; taps wait for the end of that.</summary>
    public ReactionType? Reaction { get; private set; }

    bool isTapReacting => Reaction is not null;

    public void Init()
    {
        Halt();
        Transform.Position = startPosition.Position;
        SetSpeed(CruisingSpeed);
        Reaction = null;
        OnDrivingOffScreen.Value = false;
        isLeaving = false;
        rainbowBoost.Clear();
        animator.SetTrigger("idle");
        vanDriver.SetupCharacter(isDriver: true);
        foreach (var passenger in vanPassengers) passenger.SetupCharacter(isDriver: false);
        ShuffleReactions();
        Drive();
    }

    public void Drive()
    {
        IsDrivingOnScreen = true;
        vanDriver.StartDriving();
        animator.SetBool("isDriving", true);
        Run(GreetingRoutine());
        Transform.MoveLocalTo(1.5f, x: mainPosition.Position.X).Eased(Ease.OutFlash);
        Sound.Play("sfx_van_engine_loop", Transform, volume: .5f);
    }

    public void GoOffscreen()
    {
        if (isLeaving || !IsDrivingOnScreen) return;
        isLeaving = true;
        animator.SetTrigger("offscreen");
        Sound.Fire("VanBeep", Transform);
        Tweening.Kill(Transform);
        Transform.MoveLocalTo(1.3f, x: endPosition.Position.X).Eased(Ease.InFlash).WhenDone(() =>
        {
            IsDrivingOnScreen = false;
            OnDrivingOffScreen.Value = true;
        });
    }

    public void CleanVan()
    {
        Halt();
        IsDrivingOnScreen = false;
        rainbowBoost.Hide(1);
        fartParticle.Stop();
        animator.SetBool("isDriving", false);
    }

    void IDrag.OnDrag(PointerEvent pointer)
    {
        lastPull = pointer.Delta.X;
        lastPullFrame = Time.Frame;
    }

    void IPointerUp.OnPointerUp(PointerEvent pointer)
    {
        if (Time.Frame - lastPullFrame <= 2 && lastPull > SwipeDistanceTrigger) GoOffscreen();
    }

    void IPointerClick.OnPointerClick(PointerEvent pointer) => OnTappedVan();

    protected override void OnLateUpdate()
    {
        foreach (var wheel in wheelsTransforms) wheel.Rotate(x: wheelSpinningSpeed);
    }

    void OnTappedVan()
    {
        if (isTapReacting || !IsDrivingOnScreen) return;
        VanTransitionController.Instance.ResetTimeout();
        if (queuedReactions.Count == 0) ShuffleReactions();
        Run(DoReaction(queuedReactions.Dequeue()));
    }

    IEnumerator<Wait> DoReaction(ReactionType type)
    {
        Reaction = type;
        yield return Wait.For(type switch
        {
            ReactionType.RainbowBoost => RainbowBoostReaction(),
            ReactionType.Accelerate => AccelerateReaction(),
            _ => FartReaction(),
        });
        Reaction = null;
    }

    IEnumerator<Wait> RainbowBoostReaction()
    {
        Sound.Fire(AudioId.Rainbow, Transform);
        rainbowBoost.Play(grow: 1, hold: 1, shrink: 1.4f);
        Run(DelayedRainbowReactionRoutine());
        yield return Wait.Seconds(3);
    }

    IEnumerator<Wait> AccelerateReaction()
    {
        animator.SetTrigger("accelerate");
        SetSpeed(SpurtSpeed);
        Run(DelayedOhReactionRoutine());
        Sound.Fire(AudioId.Startled, Transform);
        yield return Wait.Seconds(1.5f);
        SetSpeed(CruisingSpeed);
    }

    IEnumerator<Wait> FartReaction()
    {
        Run(DelayedGiggleReactionRoutine());
        Sound.Fire(AudioId.SmokeFart, Transform);
        fartParticle.Play();
        // A knock would pull a van that drives in or out back to where it was hit.
        if (!isLeaving && Transform.Position.NearlyEquals(mainPosition.Position)) Transform.Punch(Vector3.UnitX, 2, vibrato: 0);
        yield return Wait.Seconds(2);
        fartParticle.Stop();
    }

    IEnumerator<Wait> DelayedRainbowReactionRoutine()
    {
        React(vanDriver, vanDriver.RainbowReaction, AudioId.We);
        return ActInTurn(first: 0, each: .2f, passenger => React(passenger, passenger.RainbowReaction, AudioId.We));
    }

    IEnumerator<Wait> DelayedOhReactionRoutine()
    {
        React(vanDriver, vanDriver.ExcitedReaction, AudioId.Oh);
        return ActInTurn(first: .15f, each: .15f, passenger => React(passenger, passenger.OhReaction, AudioId.Oh));
    }

    IEnumerator<Wait> DelayedGiggleReactionRoutine()
    {
        React(vanDriver, vanDriver.Giggles, AudioId.Giggle);
        return ActInTurn(first: .15f, each: .15f, passenger => React(passenger, passenger.Giggles, AudioId.Giggle));
    }

    IEnumerator<Wait> GreetingRoutine()
    {
        yield return Wait.Seconds(1);
        vanDriver.WaveSit();
        Run(ActInTurn(first: .15f, each: .15f, static passenger => passenger.WaveSit()));
    }

    /// <summary>From the front of the van to its back.</summary>
    IEnumerator<Wait> ActInTurn(float first, float each, Action<VanTransitionCharacter> act)
    {
        if (first > 0) yield return Wait.Seconds(first);
        foreach (var passenger in vanPassengers)
        {
            act(passenger);
            yield return Wait.Seconds(each);
        }
    }

    static void React(VanTransitionCharacter character, Action reaction, string voice)
    {
        reaction();
        Sound.Fire(voice, character.Transform);
    }

    void SetSpeed(float speed)
    {
        wheelSpinningSpeed = speed;
        scenery.SetSpeed(speed);
    }

    void ShuffleReactions()
    {
        Chance.Shuffle(reactionTypes);
        queuedReactions.Clear();
        reactionTypes.ForEach(queuedReactions.Enqueue);
    }

    void Halt()
    {
        StopCoroutines();
        Tweening.Kill(Transform);
    }
}
