namespace Mobbi.UnderTheSea;

/// <summary>
/// Bossy fish that visits the photo scene. It hides until the player taps it. In open water, a tap makes it dart away, and three quick taps
/// make it dizzy.
/// </summary>
public sealed class BossyFishCameo : Component, ISnapHappyCameo, IPointerDown
{
    const int DizzyTaps = 3;

    /// <summary>Distance within which the fish scares the diver away, in units.</summary>
    const float ScareDistance = 3.5f;

    /// <summary>Horizontal distance within which the diver covers the fish, in units.</summary>
    const float CoveredDistance = 2;

    /// <summary>Time that the fish spends in open water before it hides, in seconds.</summary>
    const float RestSeconds = 1.8f;

    /// <summary>Smoothing time for turning the fish in open water, in seconds.</summary>
    const float TurnSmoothing = .45f;

    /// <summary>Smoothing time for turning the fish on the winding path to its hiding place, in seconds.</summary>
    const float HidingTurnSmoothing = .3f;

    /// <summary>Probability that the fish darts away when tapped in open water, from 0 to 1. Otherwise, it looks surprised.</summary>
    const float DartChance = .83f;

    public Animator animator = null!;
    public ParticleSystem[] pSystem = [];
    public ParticleSystem pSystemFart = null!;
    public ParticleSystem pSystemDizzy = null!;
    public SoundClip tapClip = Sound.GetClip("swish");
    public SoundClip fishFart = Sound.GetClip("fart_small");
    public SoundClip suprisedClip = Sound.GetClip("sfx_boing_small");

    // Each new movement or rotation ends the previous one.
    readonly GenerationCounter movements = new();

    Coroutine? rest;
    Transform hidingPoint = null!;
    float rotVelocity;
    bool isExiting;
    bool isPerformingInteraction;
    bool doForceExit;

    /// <summary>Whether the fish is hiding, or on its way to or from its hiding place.</summary>
    public bool IsHiding { get; private set; }

    public bool CanExit => !isPerformingInteraction;

    public SnapHappySeaController.AnimalChoice Type => SnapHappySeaController.AnimalChoice.BossyFish;

    TapStreak QuickTaps => field ??= new(this, maxPause: 1);

    static SnapHappySeaController Sea => SnapHappySeaController.Instance;

    public void Exit(SnapHappySeaController.Direction direction)
    {
        isExiting = true;
        rest?.Stop();
        SetAnimationSpeed(3);
        RunCoroutine(SwimOffScreen(SnapHappySeaController.GetOffscreenPosition(Transform, direction, 10)));
    }

    public void Destroy() => Object.Destroy();

    public void ForceExit() => doForceExit = true;

    /// <summary>Sets the emission rate of the fish's bubble trail.</summary>
    /// <param name="amount">Bubbles per unit of distance.</param>
    public void ParticleChange(float amount)
    {
        foreach (var trail in pSystem) trail.RateOverDistance = amount;
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (isExiting || isPerformingInteraction) return;
        ResetTimer();
        movements.Cancel();
        rest?.Stop();
        if (IsHiding) RunCoroutine(ComeOutOfHiding());
        else ReactToTapInOpenWater();
    }

    /// <summary>Returns whether the diver covers the fish at a position.</summary>
    internal static bool IsBehindDiver(Vector3 position) =>
        MathF.Abs(position.X - Sea.snapHappyDiver.Transform.Position.X) < CoveredDistance;

    /// <summary>Smoothly turns the fish towards a direction. Call this once per frame.</summary>
    /// <param name="seconds">Smoothing time, in seconds.</param>
    internal void TurnTowards(Vector3 direction, float seconds) => Transform.TurnTowards(direction, ref rotVelocity, seconds);

    protected override void OnStarted()
    {
        Transform.Rotation = SnapHappySeaController.GetRotationToCentre(Transform);
        SwimToWaitingPosition(.4f);
    }

    void ReactToTapInOpenWater()
    {
        QuickTaps.CountTap();
        if (QuickTaps.Count >= DizzyTaps)
        {
            QuickTaps.Reset();
            RunCoroutine(TapInteractionCoroutine("Dizzy", playTime: 2, pSystemDizzy, suprisedClip));
            return;
        }
        bool dartsAway = GameRandom.Happens(DartChance);
        RunCoroutine(dartsAway ? TapAwayCoroutine() : TapInteractionCoroutine("Suprised", playTime: 1, pSystemFart, fishFart));
    }

    void ResetTimer()
    {
        if (!doForceExit) Sea.ResetTimer();
    }

    void SetAnimationSpeed(float speed) => animator.SetFloat("swimSpeed", speed);

    void TryScareDiverAway()
    {
        if (Transform.DistanceTo(Sea.snapHappyDiver.Transform) < ScareDistance) Sea.snapHappyDiver.SwimAway();
    }

    /// <summary>Makes the fish swim to the closest waiting position.</summary>
    /// <param name="speedMultiplier">Travel time per unit of distance, in seconds.</param>
    void SwimToWaitingPosition(float speedMultiplier)
    {
        var target = Sea.babyWhalePositions.GetNearestPosition(Transform.Position);
        RunCoroutine(SwimToPosition(target, Vector3.Distance(Transform.Position, target) * speedMultiplier));
    }

    Wait SwimStraightTo(Vector3 target, float seconds, float smoothTime, GenerationCounter.Generation movement)
    {
        var start = Transform.Position;
        var heading = Transform.GetHeading(target - Transform.Position);
        return Over(seconds, progress =>
        {
            Transform.Position = Vector3.Lerp(start, target, progress);
            Transform.TurnTowards(heading, ref rotVelocity, smoothTime);
        }, asLongAs: () => movement.IsCurrent);
    }

    Wait TurnTo(Quaternion target, float seconds, GenerationCounter.Generation movement)
    {
        var start = Transform.Rotation;
        return Over(seconds, progress => Transform.Rotation = Blend.Lerp(start, target, progress), asLongAs: () => movement.IsCurrent);
    }

    IEnumerator<Wait> SwimOffScreen(Vector3 target)
    {
        const float ExitSeconds = 4;
        var movement = movements.StartNew();
        yield return SwimStraightTo(target, ExitSeconds, TurnSmoothing, movement);
        if (!movement.IsCurrent) yield break;
        ResetTimer();
        Destroy();
    }

    IEnumerator<Wait> SwimToPosition(Vector3 target, float duration)
    {
        var movement = movements.StartNew();
        yield return SwimStraightTo(target, duration, TurnSmoothing, movement);
        if (!movement.IsCurrent) yield break;
        ResetTimer();
        if (Sea.snapHappyDiver.ActiveAnimal == Transform) Sea.snapHappyDiver.ActiveAnimal = null;
        IsHiding = false;
        isPerformingInteraction = false;
        TryScareDiverAway();
        Restart(ref rest, ObjectHidingCoroutine());
        RunCoroutine(LevelOutCoroutine());
    }

    IEnumerator<Wait> LevelOutCoroutine()
    {
        var movement = movements.StartNew();
        SetAnimationSpeed(3);
        yield return TurnTo(Swimming.GetSideViewRotation(Transform.GetFacingSide()), seconds: 1.2f, movement);
        if (movement.IsCurrent) SetAnimationSpeed(1);
    }

    IEnumerator<Wait> ObjectHidingCoroutine()
    {
        yield return Wait.Seconds(RestSeconds);
        RunCoroutine(HideBehindObjects());
    }

    IEnumerator<Wait> HideBehindObjects()
    {
        const float ApproachSeconds = 1;
        const float PathSectionSeconds = .4f;
        var movement = movements.StartNew();
        isPerformingInteraction = true;
        IsHiding = true;
        ResetTimer();
        SetAnimationSpeed(3);
        hidingPoint = GameRandom.Pick(Array.FindAll(Sea.bossyFishHidingPoints, static path => !IsBehindDiver(path.Children[^1].Position)));
        for (int i = 0; i < hidingPoint.Children.Count; i++)
        {
            float duration = i == 0 ? ApproachSeconds : PathSectionSeconds;
            yield return SwimStraightTo(hidingPoint.Children[i].Position, duration, HidingTurnSmoothing, movement);
        }
        isPerformingInteraction = false;
        bool isLeftOfCentre = Transform.Position.X < Camera.GetCameraOf(this).Transform.Position.X;
        yield return TurnTo(Swimming.GetSideViewRotation(isLeftOfCentre ? 1 : -1), seconds: .4f, movement);
        SetAnimationSpeed(1);
        ResetTimer();
    }

    IEnumerator<Wait> ComeOutOfHiding()
    {
        var movement = movements.StartNew();
        // The fish ignores taps until it has arrived in open water. Otherwise, rapid taps would keep it in its hiding place.
        isPerformingInteraction = true;
        Sea.ZoomFocus(Transform.Position, distance: 24, duration: .8f, smoothTime: .3f);
        // The fish faces the player when its animation of surprise starts.
        yield return TurnTo(Angle.LookRotation(new(.6f * Transform.GetFacingSide(), 0, -1)), seconds: .2f, movement);
        Sea.Play(suprisedClip);
        animator.SetTrigger("Suprised");
        yield return Wait.Seconds(.6f);
        // Nothing is in front of the first hiding place, so the fish can leave it in a straight line.
        bool needsDetour = hidingPoint != Sea.bossyFishHidingPoints[0];
        if (needsDetour) yield return SwimStraightTo(hidingPoint.Children[0].Position, seconds: .4f, HidingTurnSmoothing, movement);
        SwimToWaitingPosition(.2f);
    }

    IEnumerator<Wait> TapInteractionCoroutine(string animation, float playTime, ParticleSystem particles, SoundClip clip)
    {
        isPerformingInteraction = true;
        particles.Play();
        Sea.Play(clip);
        animator.SetTrigger(animation);
        yield return Wait.Seconds(playTime);
        ResetTimer();
        isPerformingInteraction = false;
        Restart(ref rest, ObjectHidingCoroutine());
    }

    /// <summary>
    /// Makes the fish dart away in a random direction. It turns back at the sides of the screen, the surface and the sea floor.
    /// </summary>
    IEnumerator<Wait> TapAwayCoroutine()
    {
        var movement = movements.StartNew();
        var dart = new FishDart(this, movement);
        Sea.Play(tapClip);
        pSystemFart.Play();
        SetAnimationSpeed(2);
        yield return Wait.For(dart.Play());
        if (!movement.IsCurrent) yield break;
        RunCoroutine(LevelOutCoroutine());
        Restart(ref rest, ObjectHidingCoroutine());
    }
}
