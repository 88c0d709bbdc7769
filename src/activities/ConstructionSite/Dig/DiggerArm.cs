namespace Mobbi.ConstructionSite;

/// <summary>
/// Arm of the digger. A tap makes it dig, or drop its boulder into the truck. During a drag, it follows the pointer
/// (<see cref="DiggerSteering"/>). While the player is idle, it returns to its waiting pose and beckons to the player.
/// </summary>
public sealed class DiggerArm : Component, IPointerDown, IPointerUp, IDragBegin, IDrag
{
    public enum DiggingState { None, DigWaiting, DropWaiting, Digging, Dropping, HoldingBoulder, Animating, Dragging }

    /// <summary>Maximum press duration for a tap, in seconds.</summary>
    public const float MaxClickSeconds = .3f;

    /// <summary>Delay before the digger returns to its waiting pose after a drag or a drop, in seconds.</summary>
    const float WaitingOverrideDelay = 4;

    /// <summary>Interval between the digger's beckoning gestures, in seconds.</summary>
    const float WaitGestureDelay = 8;

    public DiggerRig rig = null!;
    public DiggerSteering steering = null!;
    public DiggerClaw claw = null!;
    public DigHole hole = null!;
    public DigItJackHammer jackHammer = null!;
    public DiggerDriver diggerDriver = null!;
    public string arm01Clip = "site_hydraulics";
    public string arm02Clip = "site_scoop";
    public string arm04Clip = "rattle_small";

    readonly DiggerWork work;

    /// <summary>Coroutine of the arm's current movement or drag.</summary>
    Coroutine? motion;

    /// <summary>Coroutine of the arm's next movement. Cancelled if the player touches the digger first.</summary>
    Coroutine? pendingAction;

    double pointerTime;

    public DiggerArm() => work = new(this);

    public DiggingState DigState { get; internal set; } = DiggingState.DigWaiting;

    /// <summary>Whether the player can control the digger. False while an uncovered object is waiting to be fetched.</summary>
    public bool IsInteractive { get; set; } = true;

    public bool IsDragging { get; private set; }

    public bool IsHoldingBoulder => claw.IsHoldingBoulder;

    DiggingState WaitingState => IsHoldingBoulder ? DiggingState.DropWaiting : DiggingState.DigWaiting;

    DiggerPose WaitingPose => IsHoldingBoulder ? DiggerPose.Dropping : DiggerPose.Digging;

    /// <summary>Whether there is nothing to dig until the jackhammer frees another stone.</summary>
    bool IsHoleExhausted => hole.State == DigHole.HoleState.Empty && !jackHammer.BoulderSpawned;

    static DigItController Controller => DigItController.Instance;

    protected override void OnStarted()
    {
        rig.Pose = DiggerPose.Digging;
        Restart(ref pendingAction, BeckonRepeatedly(delay: 2));
    }

    /// <summary>Coroutine that makes the waiting digger beckon to the player at regular intervals.</summary>
    IEnumerator<Wait> BeckonRepeatedly(float delay)
    {
        yield return Wait.Seconds(delay);
        while (Controller.IsMiscObjectGone && DigState is DiggingState.DigWaiting or DiggingState.DropWaiting)
        {
            if (IsHoleExhausted || !IsHoldingBoulder && GameRandom.Happens(.5f)) jackHammer.JackHammerWave();
            else diggerDriver.DriverWave();
            if (motion is not { IsRunning: true }) motion = RunCoroutine(rig.Beckon(WaitingPose));
            diggerDriver.SetLookTarget(null);
            yield return Wait.Seconds(WaitGestureDelay);
        }
    }

    public bool IsDiggerActive() => DigState == DiggingState.Digging;

    public void SetLookTarget(Transform? target)
    {
        if (!IsDragging) diggerDriver.SetLookTarget(target);
    }

    public void OnTransitionComplete()
    {
        if (!jackHammer.BoulderSpawned && !hole.IsFull()) jackHammer.JackHammerSpawn();
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        pendingAction?.Stop();
        diggerDriver.DriverStopIdle();
        pointerTime = Time.Now;
        Controller.PlayOneShot("button_press");
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        bool isTap = Time.Now - pointerTime < MaxClickSeconds && IsInteractive && !IsDragging;
        if (isTap) HandleTap();
        diggerDriver.DriverWaitingIdle();
    }

    void HandleTap()
    {
        if (DigState == DiggingState.DropWaiting && Controller.TruckReady) CallTruckDrop();
        else if (DigState == DiggingState.DigWaiting && Controller.IsDigReady) StartMotion(work.MoveAndDig());
        else diggerDriver.DriverWave();
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        if (IsInteractive && !IsDragging) StartMotion(FollowDrag(pointer));
    }

    IEnumerator<Wait> FollowDrag(PointerEvent pointer)
    {
        IsDragging = true;
        DigState = DiggingState.Dragging;
        diggerDriver.SetLookTarget(claw.boulderClawPoint);
        steering.Begin();
        while (IsDragging && IsInteractive && pointer.IsDown)
        {
            steering.FollowPointer(pointer);
            yield return Wait.NextFrame;
        }
        IsDragging = false;
        diggerDriver.SetLookTarget(null);
        WaitAndReturn();
    }

    public void OnDrag(PointerEvent pointer) { }

    /// <summary>Makes the digger dig when the player taps the mound. Has no effect unless the digger is ready.</summary>
    public void CallTapDig()
    {
        bool isReady = DigState == DiggingState.DigWaiting && !IsHoldingBoulder && !IsDragging;
        if (isReady && Controller.IsHoleReady) StartMotion(work.MoveAndDig());
    }

    /// <summary>Makes the digger drop its boulder into the truck. Has no effect unless it is ready and holds one.</summary>
    public void CallTruckDrop()
    {
        bool isReady = DigState == DiggingState.DropWaiting && !claw.IsDropping && !IsDragging;
        if (isReady && IsHoldingBoulder) StartMotion(work.MoveAndDrop());
    }

    /// <summary>Raises the digger's arm, so that a character can fetch an uncovered object.</summary>
    public void CallDiggingPosition() => StartMotion(work.MoveAndWaitForTreasure());

    /// <summary>
    /// Makes the digger respond to taps again. If the player does not touch it for a few seconds, it returns to its waiting pose.
    /// </summary>
    public void WaitAndReturn()
    {
        if (IsDragging) return;
        DigState = WaitingState;
        After(ref pendingAction, WaitingOverrideDelay, ReturnToWaitingPose);
    }

    /// <summary>
    /// Makes the driver cheer. The arm first returns from the truck, because it hides the driver there, unless the player is dragging it.
    /// </summary>
    public void ReturnAndCheer()
    {
        if (IsDragging) diggerDriver.DriverCheer();
        else StartMotion(work.MoveBackAndCheer());
    }

    void ReturnToWaitingPose() => StartMotion(IsHoldingBoulder ? work.MoveAndWaitToDrop() : work.MoveAndWaitForTreasure());

    /// <summary>Starts a movement of the digger's arm, replacing the current one.</summary>
    void StartMotion(IEnumerator<Wait> steps)
    {
        pendingAction?.Stop();
        IsDragging = false;
        Restart(ref motion, steps);
    }

    /// <summary>Makes the digger wait for the player, and beckon at regular intervals after an initial delay in seconds.</summary>
    internal void WaitAndBeckon(float delay = 0)
    {
        DigState = WaitingState;
        diggerDriver.DriverWaitingIdle();
        Restart(ref pendingAction, BeckonRepeatedly(delay));
    }
}
