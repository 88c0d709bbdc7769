using static Mobbi.Farm.BathTimeController;

namespace Mobbi.Farm;

/// <summary>
/// Base class for the animals in the bath scene. Each tap starts the next bath step: mud, suds or rinse. The step depends only on the
/// animal's peg and coat, so the player can drag the animal anywhere at any time.
/// </summary>
public abstract class BathTimeAnimal : SteeredAnimal, ITriggerEnter
{
    /// <summary>Probability that a tapped animal without a next bath step wanders around instead of playing a tap animation.</summary>
    const float WanderProbability = .15f;

    public BathTimeExitPeg exitWashingPoolPoint = null!;
    public Transform frontAndCenterPoint = null!;
    public Transform exitStageLeftPoint = null!;
    public Transform exitStageRightPoint = null!;
    public Transform exitMudPoint = null!;
    public DirtController coat = null!;
    public ParticleSystem sparkleParticles = null!;

    /// <summary>Spot above the animal's back where the bucket pours its water.</summary>
    public Transform bucketTarget = null!;

    internal MudSnapPeg mudPeg = null!;
    internal WashingPoolSnapPeg waterPeg = null!;

    readonly PersonalSpace space;
    readonly BathRoutine routine;
    readonly BathRinse rinse;
    readonly BathDrag drag;
    readonly PoolExit poolExit;

    protected BathTimeAnimal()
    {
        space = new(this);
        routine = new(this);
        rinse = new(this);
        drag = new(this);
        poolExit = new(this);
    }

    public enum BTAnimalBathingState { None, Clean, InMud, InWater, Dirty, Sudsy, DirtyAndSudsy }

    public BTAnimalBathingState State => (Seat, coat.IsDirty, coat.IsSudsy) switch
    {
        (MudSnapPeg, _, _) => BTAnimalBathingState.InMud,
        (WashingPoolSnapPeg, _, _) => BTAnimalBathingState.InWater,
        (_, true, true) => BTAnimalBathingState.DirtyAndSudsy,
        (_, true, false) => BTAnimalBathingState.Dirty,
        (_, false, true) => BTAnimalBathingState.Sudsy,
        _ => BTAnimalBathingState.Clean,
    };

    /// <summary>Splash strength for the animal's next landing in mud or water.</summary>
    public MudPuddle.SplashStrength SplashStrength { get; internal set; } = MudPuddle.SplashStrength.Weak;

    /// <summary>Whether the animal has been in the mud since it entered the scene.</summary>
    public bool WasDirty { get; private set; }

    public bool IsInMud => Seat == mudPeg;

    public bool IsInWater => Seat == waterPeg;

    /// <summary>Name of the animator trigger set when the animal is dunked in the mud.</summary>
    protected virtual string MudTrigger => "DoTap1";

    // Whether a pointer holds the animal. Still true in the frame in which the pointer is released, because the end of the drag may put the
    // animal on a peg.
    bool IsPressed => touchEventData is not null || isDragged;

    bool IsFree => Seat is null && !IsPressed;

    /// <summary>Whether the animal is standing idle on the ground, free to step aside for others.</summary>
    internal bool CanMakeRoom => IsFree && !IsPerformingAction && IsIdle();

    /// <summary>Whether the animal can run away, because it is on the ground or on the step and no pointer is holding it.</summary>
    internal bool CanRunOff => IsFree || (Seat == exitWashingPoolPoint && !IsPressed);

    protected override void OnCreated()
    {
        base.OnCreated();
        mudPeg = snapPegs.OfType<MudSnapPeg>().First();
        waterPeg = snapPegs.OfType<WashingPoolSnapPeg>().First();
        coat.Washed += JumpOutOfWashingPool;
        exitWashingPoolPoint.OnUnoccupied += poolExit.LeaveIfWaiting;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        poolExit.Reset();
        WasDirty = false;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        space.Update();
    }

    public override void OnTap(PointerEvent eventData)
    {
        // In mid-air, the animal can only call.
        if (IsJumping) PlayVoice();
        Signal();
    }

    /// <summary>Starts the animal's next bath step, as if the player had tapped it.</summary>
    public void Signal()
    {
        Bath.ResetTimeout();
        // An animal at the edge of the screen finishes its current action, because it would otherwise stop off the screen.
        if (IsJumping || (IsPerformingAction && !IsInScreenBounds)) return;
        StopAgentBehavior();
        if (IsIdle() && !isDragged) PerformExpectedBehavior(DefaultTapAction);
    }

    void PerformExpectedBehavior(Action defaultAction)
    {
        if (isDragged || routine.TryContinue()) return;
        bool isOnStep = Seat == exitWashingPoolPoint && !IsPressed;
        if (isOnStep) ClearStep();
        else defaultAction();
    }

    // Makes the animal leave the step beside the pool, because another animal may be waiting to use it.
    void ClearStep()
    {
        LeaveSeat();
        DefaultLandAction();
    }

    void DefaultTapAction()
    {
        if (Seat is null && GameRandom.Happens(WanderProbability)) Wander(GameRandom.Range(2, 4f), FaceCamera);
        else animator.SetTrigger(GameRandom.NextValue switch { < .4f => "DoTap2", < .8f => "DoTap3", _ => "DoTap1" });

        void FaceCamera()
        {
            if (IsInScreenBounds) TurnToCamera();
            else WalkToCentre(stoppingDistance: .75f);
        }
    }

    /// <summary>
    /// Makes the animal wander around, and then walk to the centre of the yard. Has no effect on a peg or while the player is holding the
    /// animal.
    /// </summary>
    internal void DefaultLandAction()
    {
        if (IsFree) Wander(GameRandom.Range(3, 6f), () => WalkToCentre(stoppingDistance: .5f));
    }

    void WalkToCentre(float stoppingDistance) =>
        WalkToTarget(frontAndCenterPoint, stoppingDistance, ignoreBounds: false, TurnToCamera);

    public bool TryRunJumpInMud(bool shouldIgnoreBounds) => TryRunAndJumpInto(mudPeg, stoppingDistance: 2, shouldIgnoreBounds);

    public bool TryRunJumpInTrough(bool shouldIgnoreBounds) => TryRunAndJumpInto(waterPeg, stoppingDistance: 1.5f, shouldIgnoreBounds);

    bool TryRunAndJumpInto(BaseSnapPeg peg, float stoppingDistance, bool shouldIgnoreBounds)
    {
        // An animal that was put on the step behaves as if it were on the ground.
        if (!peg.IsAvailableAndUnoccupied || !CanRunOff) return false;
        LeaveSeat();
        new RunningJump(this, peg).Begin(stoppingDistance, shouldIgnoreBounds);
        return true;
    }

    public void HandleDunkInMud()
    {
        coat.ApplyNextDirtLevel();
        PlayMudAnimation();
    }

    void PlayMudAnimation() => animator.SetTrigger(MudTrigger);

    /// <summary>Covers the animal with mud. Called when it lands in the mud puddle.</summary>
    public void SetDirty()
    {
        StopAgentBehavior();
        WasDirty = true;
        coat.MakeDirty();
    }

    internal void JumpOutOfMud() => JumpTo(exitMudPoint, heightMultiplier: 1);

    /// <summary>Makes the animal jump out of the washing trough onto the step as soon as the step is free.</summary>
    internal void JumpOutOfWashingPool() => poolExit.Leave();

    /// <summary>Rinses the suds off the animal. Called when the bucket starts pouring over it.</summary>
    public void RinseOff(Transform bucket)
    {
        StopAgentBehavior();
        SetTemporaryObjectOfInterest(bucket, timeOut: 1, overrideCurrent: true);
        After(.55f, () => Bath.PlaySFX(AudioId.BathSplash));
        rinse.Begin();
    }

    /// <summary>Makes the animal run off-screen in the direction it is facing.</summary>
    internal void RunOffScreen()
    {
        if (IsPressed) return;
        LeaveSeat();
        bool facesLeft = Vector3.Dot(exitStageLeftPoint.Position - Transform.Position, Transform.Forward) > 0;
        RunToTarget(facesLeft ? exitStageLeftPoint : exitStageRightPoint, stoppingDistance: 1, ignoreBounds: true,
            () => Bath.ReleaseAnimal(this, shouldSpawnNewAnimal: true));
    }

    public override void OnPointerDown(PointerEvent eventData)
    {
        base.OnPointerDown(eventData);
        Bath.ResetTimeout();
    }

    protected override void HandleOnDragBegin(PointerEvent eventData)
    {
        Bath.CancelTimeout();
        drag.Begin();
    }

    protected override void HandleOnDragUpdate(Vector3 position, Quaternion rotation, PointerEvent eventData)
    {
        if (!drag.TryHoverOverPeg(position)) base.HandleOnDragUpdate(position, rotation, eventData);
    }

    protected override void HandleOnDragEnd(PointerEvent eventData)
    {
        Bath.ResetTimeout();
        SplashStrength = drag.GetSplashStrength();
        if (isInAir) return;

        WhenIdle(poolExit.LeaveIfWaiting);
        if (!TryJumpIn() && !IsInScreenBounds) DefaultLandAction();

        // Makes the animal jump into the mud or the trough if the pointer is over it.
        bool TryJumpIn()
        {
            if (drag.HasDraggedTo(mudPeg, mudPeg.puddle, eventData) && TryRunJumpInMud(shouldIgnoreBounds: false)) return true;
            return drag.HasDraggedTo(waterPeg, waterPeg.pool, eventData) && TryRunJumpInTrough(shouldIgnoreBounds: false);
        }
    }

    public override void Land()
    {
        if (drag.TakeDropPoint() is { } peg)
        {
            AttachToBaseSnapPeg(peg);
            SplashStrength = MudPuddle.SplashStrength.Weak;
            return;
        }

        base.Land();
        WhenIdle(() => PerformExpectedBehavior(DefaultLandAction));
    }

    public override Plane GetDraggingPlane() => DragPlane.CreateThrough(new(0, 0, -8));

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        if (CanMakeRoom && other.Get<BathTimeAnimal>() is { } neighbour) space.MakeRoomFor(neighbour);
    }

    protected override void HandleLandAudio() => PlayVoice();

    protected override void HandleBrickClickAudio() => Bath.PlaySFX(AudioId.BrickClick);

    protected override void HandleBrickUnclickAudio() => Bath.PlaySFX(AudioId.BrickUnclick);
}
