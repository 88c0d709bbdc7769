using R3;
using Toybox.Toys.Effects;

namespace Mobbi.FamilyCamping;

/// <summary>
/// Family van on the drive to the camp. Taps trigger three reactions in random order: a rainbow, a burst of speed and a fart. A swipe to
/// the right makes the van leave.
/// </summary>
public sealed class CampingVan : Component, IPointerClick, IPointerUp, IDrag
{
    /// <summary>
    /// Normal speed of the van, used as the scenery's speed multiplier and as the rotation speed of the wheels in degrees per frame.
    /// </summary>
    internal const float CruisingSpeed = 5;

    /// <summary>Observable flag: whether the van has driven off-screen on the right.</summary>
    public readonly ReactiveProperty<bool> OnDrivingOffScreen = new(false);

    public Animator animator = null!;
    public List<Transform> wheelsTransforms = [];

    /// <summary>Off-screen start position of the van, on the left.</summary>
    public Transform startPosition = null!;

    /// <summary>On-screen position of the van while the scenery scrolls past.</summary>
    public Transform mainPosition = null!;

    /// <summary>Off-screen exit position of the van, on the right.</summary>
    public Transform endPosition = null!;

    public RainbowTrail rainbowBoost = null!;
    public VanTransitionCharacter vanDriver = null!;

    /// <summary>Passengers of the van, from front to back. Excludes the driver.</summary>
    public List<VanTransitionCharacter> vanPassengers = [];

    public ParticleSystem fartParticle = null!;
    public ParallaxingController scenery = null!;

    readonly VanReactions reactions;
    readonly SwipeDetector swipe = new();
    float wheelSpinningSpeed = CruisingSpeed;
    DrivingPhase phase;

    public CampingVan() => reactions = new(this);

    public enum ReactionType { RainbowBoost, Accelerate, Fart }

    enum DrivingPhase { Offscreen, OnScreen, Leaving }

    public static class AudioId
    {
        public const string SmokeFart = "VanSmokeFart";
        public const string Giggle = "VanGiggleVO";
        public const string Startled = "VanStartledVO";
        public const string Oh = "VanWoooVO";
        public const string We = "VanWeeeVO";
        public const string Rainbow = "RainbowBoost";
    }

    /// <summary>Whether the van is in the scene, including while it arrives or leaves.</summary>
    public bool IsDrivingOnScreen => phase != DrivingPhase.Offscreen;

    /// <summary>Reaction that the van is currently playing, or null. Taps are ignored until it ends.</summary>
    public ReactionType? Reaction => reactions.Current;

    internal VanCrew Crew { get; private set; } = null!;

    /// <summary>Whether the van is cruising at its normal on-screen position, rather than arriving or leaving.</summary>
    internal bool IsCruising => phase == DrivingPhase.OnScreen && Transform.Position.NearlyEquals(mainPosition.Position);

    bool isTapReacting => Reaction is not null;

    /// <summary>Resets the van and makes it drive on-screen.</summary>
    public void Init()
    {
        Halt();
        Transform.Position = startPosition.Position;
        SetSpeed(CruisingSpeed);
        OnDrivingOffScreen.Value = false;
        rainbowBoost.Clear();
        animator.SetTrigger("idle");
        Crew = new(vanDriver, vanPassengers);
        Crew.Prepare();
        reactions.Reset();
        Drive();
    }

    public void Drive()
    {
        phase = DrivingPhase.OnScreen;
        vanDriver.StartDriving();
        animator.SetBool("isDriving", true);
        RunCoroutine(Crew.GreetingRoutine());
        Transform.MoveLocalTo(1.5f, x: mainPosition.Position.X).WithEase(Ease.OutFlash);
        Sound.Play("sfx_van_engine_loop", Transform, volume: .5f);
    }

    /// <summary>Makes the van drive off-screen to the right.</summary>
    public void GoOffscreen()
    {
        if (phase != DrivingPhase.OnScreen) return;
        phase = DrivingPhase.Leaving;
        animator.SetTrigger("offscreen");
        Sound.RaiseEvent("VanBeep", Transform);
        Tweening.Kill(Transform);
        Transform.MoveLocalTo(1.3f, x: endPosition.Position.X).WithEase(Ease.InFlash).WhenDone(() =>
        {
            phase = DrivingPhase.Offscreen;
            OnDrivingOffScreen.Value = true;
        });
    }

    /// <summary>Stops the van and its effects immediately, without animation.</summary>
    public void CleanVan()
    {
        Halt();
        phase = DrivingPhase.Offscreen;
        rainbowBoost.Hide(1);
        fartParticle.Stop();
        animator.SetBool("isDriving", false);
    }

    void IDrag.OnDrag(PointerEvent pointer) => swipe.FollowDrag(pointer);

    void IPointerUp.OnPointerUp(PointerEvent pointer)
    {
        if (!pointer.MayBeTap && swipe.WasSwipe()) GoOffscreen();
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
        reactions.PlayNext();
    }

    /// <summary>Sets the speed of the wheels and the scrolling scenery.</summary>
    /// <param name="speed">See <see cref="CruisingSpeed"/> for the units.</param>
    internal void SetSpeed(float speed)
    {
        wheelSpinningSpeed = speed;
        scenery.SetSpeed(speed);
    }

    void Halt()
    {
        StopCoroutines();
        Tweening.Kill(Transform);
    }
}
