namespace Mobbi.ConstructionSite;

/// <summary>
/// The digger. A tap makes it dig, or drop its boulder into the truck; a drag steers it (<see cref="DiggerSteering"/>). Left alone it goes
/// back to its waiting pose and beckons.
/// </summary>
public sealed class DiggerArm : Component, IPointerDown, IPointerUp, IDragBegin, IDrag
{
    /// <summary>A shorter press is a tap.</summary>
    public const float MaxClickSeconds = .3f;

    /// <summary>Seconds after a dig, after a drag or a drop, and between two gestures.⧉3</summary>
    const float WaitingDelay = 3;
    const float WaitingOverrideDelay = 4;
    const float WaitGestureDelay = 8;

    static readonly DiggerPose high = new(0, -4, -72, 55, 5);
    static readonly DiggerPose reach = new(0, 8, -30, 36, 15);
    static readonly DiggerPose bite = new(0, 18, -22, 42, 60);
    static readonly DiggerPose deepBite = new(0, 21, -20, 42, 62);
    static readonly DiggerPose scooped = new(0, 4, -58, 88, 112);
    static readonly DiggerPose overTruck = new(-77.381f, 0, -58, 48, 100);

    public enum DiggingState { None, DigWaiting, DropWaiting, Digging, Dropping, HoldingBoulder, Animating, Dragging }

    public DiggerRig rig = null!;
    public DiggerSteering steering = null!;
    public DiggerClaw load = null!;
    public DigHole hole = null!;
    public DigItJackHammer jackHammer = null!;
    public DiggerDriver diggerDriver = null!;
    public string arm01Clip = "site_hydraulics";
    public string arm02Clip = "site_scoop";
    public string arm04Clip = "rattle_small";

    // What the arm does by itself, and what it will do when nobody has touched it for a while.
    Coroutine? motion;
    Coroutine? pending;
    double pointerTime;

    public DiggingState DigState { get; private set; } = DiggingState.DigWaiting;

    /// <summary>False while a find waits to be fetched.</summary>
    public bool IsInteractive { get; set; } = true;

    public bool IsDragging { get; private set; }

    public bool IsHoldingBoulder => load.IsHoldingBoulder;

    static DigItController Site => DigItController.Instance;

    public bool IsDiggerActive() => DigState == DiggingState.Digging;

    public void SetLookTarget(Transform? target)
    {
        if (!IsDragging) diggerDriver.SetLookTarget(target);
    }

    public void OnTransitionComplete()
    {
        if (!jackHammer.BoulderSpawned && !hole.HoleStateFull()) jackHammer.JackHammerSpawn();
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        pending?.Stop();
        diggerDriver.DriverStopIdle();
        pointerTime = Time.Now;
        Site.PlayOneShot("button_press");
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        bool isTap = Time.Now - pointerTime < MaxClickSeconds && IsInteractive && !IsDragging;
        IsDragging = false;
        if (isTap && DigState == DiggingState.DropWaiting && Site.TruckReady) CallTruckDrop();
        else if (isTap && DigState == DiggingState.DigWaiting && Site.IsDigReady) Begin(DiggingPositionAnimation(dig: true));
        else if (isTap) diggerDriver.DriverWave();
        diggerDriver.DriverWaitingIdle();
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        if (IsInteractive && !IsDragging) Begin(Dragging(pointer));
    }

    public void OnDrag(PointerEvent pointer) { }

    public void CallTapDig()
    {
        if (DigState == DiggingState.DigWaiting && !IsHoldingBoulder && !IsDragging && Site.IsDigReady && Site.IsMiscObjectGone)
            Begin(DiggingPositionAnimation(dig: true));
    }

    public void CallTruckDrop()
    {
        if (DigState == DiggingState.DropWaiting && IsHoldingBoulder && !load.IsDropping && !IsDragging)
            Begin(DroppingPositionAnimation(drop: true));
    }

    /// <summary>Gets out of the way of a find.</summary>
    public void CallDiggingPosition() => Begin(DiggingPositionAnimation(dig: false));

    /// <summary>Takes taps again, and goes back to its waiting pose if none comes.</summary>
    public void WaitForChild()
    {
        if (IsDragging) return;
        DigState = IsHoldingBoulder ? DiggingState.DropWaiting : DiggingState.DigWaiting;
        After(ref pending, WaitingOverrideDelay,
            () => Begin(IsHoldingBoulder ? DroppingPositionAnimation(drop: false) : DiggingPositionAnimation(dig: false)));
    }

    protected override void OnStarted()
    {
        rig.Pose = DiggerPose.Digging;
        Schedule(WaitGesture(2));
    }

    void Begin(IEnumerator<Wait> steps)
    {
        pending?.Stop();
        IsDragging = false;
        Restart(ref motion, steps);
    }

    void Schedule(IEnumerator<Wait> steps)
    {
        Restart(ref pending, steps);
    }

    void ScheduleWaitingGestures(float delay = 0)
    {
        DigState = IsHoldingBoulder ? DiggingState.DropWaiting : DiggingState.DigWaiting;
        diggerDriver.DriverWaitingIdle();
        Schedule(WaitGesture(delay));
    }

    IEnumerator<Wait> Dragging(PointerEvent pointer)
    {
        IsDragging = true;
        DigState = DiggingState.Dragging;
        diggerDriver.SetLookTarget(load.boulderClawPoint);
        steering.Begin();
        while (IsDragging && IsInteractive && pointer.IsDown)
        {
            steering.Follow(pointer);
            yield return Wait.Frame;
        }
        IsDragging = false;
        diggerDriver.SetLookTarget(null);
        WaitForChild();
    }

    IEnumerator<Wait> DiggingPositionAnimation(bool dig)
    {
        DigState = DiggingState.Animating;
        SetLookTarget(load.boulderClawPoint);
        yield return Wait.For(rig.Move((DiggerPose.Digging, rig.Pose == DiggerPose.Digging ? .3f : 1)));
        if (dig)
        {
            yield return Wait.For(Dig());
            yield break;
        }
        var search = Run(WaitForFind());
        try { yield return Wait.Until(static () => Site.IsMiscObjectGone); }
        finally { search.Stop(); }
        ScheduleWaitingGestures();
    }

    IEnumerator<Wait> WaitForFind()
    {
        while (true)
            yield return Wait.For(rig.Move((DiggerPose.HoldingFind, 2), (DiggerPose.HoldingFind, 1.2f), (DiggerPose.Digging, 1)));
    }

    IEnumerator<Wait> Dig()
    {
        DigState = DiggingState.Digging;
        Site.PlayOneShot(arm01Clip);
        yield return Wait.For(rig.Move((high, .35f), (reach, .3f), (hole.State == DigHole.HoleState.Empty ? deepBite : bite, .25f)));
        AnimationDigTrigger();
        // The jackhammer is asked within half a second, and refuses while the digger digs.
        if (!IsHoldingBoulder) ScheduleWaitingGestures(WaitingDelay);
        yield return Wait.For(rig.Move((scooped, .55f)));
        if (IsHoldingBoulder) Site.PlayOneShot(arm01Clip);
        yield return Wait.For(rig.Move(IsHoldingBoulder ? (DiggerPose.Dropping, 1) : (DiggerPose.Digging, .5f)));
        if (IsHoldingBoulder) ScheduleWaitingGestures();
    }

    void AnimationDigTrigger()
    {
        Site.PlayOneShot(arm02Clip);
        if (jackHammer.BoulderSpawned) load.GrabBoulderNear(load.boulderClawPoint.Position);
        else if (hole.State != DigHole.HoleState.Empty) load.TakeDirt();
        // Only his rubble fills it again.
        else jackHammer.JackHammerWave();
    }

    IEnumerator<Wait> DroppingPositionAnimation(bool drop)
    {
        DigState = DiggingState.Animating;
        SetLookTarget(load.boulderClawPoint);
        if (drop) Site.PlayOneShot(arm01Clip);
        yield return Wait.For(rig.Move((DiggerPose.Dropping, 1)));
        if (!drop)
        {
            ScheduleWaitingGestures();
            yield break;
        }
        DigState = DiggingState.Dropping;
        yield return Wait.For(rig.Move((overTruck, .5f), (overTruck with { Claw = 10 }, .25f)));
        Site.PlayOneShot(arm04Clip);
        if (Site.TruckReady) load.DumpTruck();
        else WaitForChild();
        yield return Wait.For(rig.Move((overTruck with { Claw = 35 }, .15f), (overTruck with { Claw = 10 }, .15f)));
    }

    IEnumerator<Wait> WaitGesture(float delay)
    {
        yield return Wait.Seconds(delay);
        while (Site.IsMiscObjectGone && DigState is DiggingState.DigWaiting or DiggingState.DropWaiting)
        {
            if (!IsHoldingBoulder && Chance.Happens(.5f)) jackHammer.JackHammerWave();
            else diggerDriver.DriverWave();
            if (motion is not { IsRunning: true }) motion = Run(PlayWaitingGestures());
            diggerDriver.SetLookTarget(null);
            yield return Wait.Seconds(WaitGestureDelay);
        }
    }

    IEnumerator<Wait> PlayWaitingGestures()
    {
        var rest = IsHoldingBoulder ? DiggerPose.Dropping : DiggerPose.Digging;
        DiggerPose up = rest with { Pivot = -7, Claw = rest.Claw + 35 };
        DiggerPose down = rest with { Pivot = 4, Claw = rest.Claw - 30 };
        return rig.Move((up, .3f), (down, .3f), (up, .3f), (down, .3f), (rest, .4f));
    }
}
