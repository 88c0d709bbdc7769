namespace Mobbi.RescueAdventure;

/// <summary>
/// Component for a dog that turns to the player and sits down when it has nothing else to do. A tap makes it show a random trick.
/// </summary>
public class Dog : Animal, IHitByWaterHandler, IRepositionable
{
    /// <summary>
    /// Maximum angle between the dog's facing direction and the direction to the player at which the dog counts as facing the player, in
    /// degrees.
    /// </summary>
    const float MaxFacingError = 45;

    /// <summary>Delay after one of the dog's tricks before it turns to the player, in seconds.</summary>
    const float TurnDelayAfterTrick = 4;

    public SoundClip barkClip = null!;
    public SoundClip moanClip = null!;
    public SoundClip shakeClip = null!;

    /// <summary>Delay after a drag before the dog turns to the player, in seconds.</summary>
    public float turnToCamDelay = 1;

    /// <summary>Smoothing time of the running dog's turns, in seconds.</summary>
    public float turnSmoothTime = .1f;

    /// <summary>Coroutine of the dog's current action. A touch, water or a new action stops it.</summary>
    protected Coroutine? behaviour;

    protected EscapeMovement escape = null!;

    WetReaction wetReaction = null!;

    enum Trick { ChaseTail, Sit, ShakeOffWater }

    public bool IsSitting { get; private set; }

    public bool IsRunningAway => escape.IsRunning;

    /// <summary>Z coordinate of the dog's initial position.</summary>
    public float zPos { get; private set; }

    bool IsOnGround => !isInAir && !isDragged && SnapPeg is null;

    public override void OnPointerDown(PointerEvent eventData)
    {
        base.OnPointerDown(eventData);
        StopBehaviour();
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        base.OnBeginDrag(eventData);
        if (isDragged) Stand();
    }

    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        if (IsOnGround) DelayedTurnToCamera(turnToCamDelay);
    }

    public override void Land()
    {
        base.Land();
        Restart(ref behaviour, WhenIdle(TurnToCamera));
    }

    public override bool CanLookAround() => base.CanLookAround() || IsSitting;

    public override void OnTap(PointerEvent eventData)
    {
        base.OnTap(eventData);
        var trick = GameRandom.Pick(Enum.GetValues<Trick>());
        if (IsSitting) Stand();
        else Perform(trick);
        if (!IsSitting && SnapPeg is null) DelayedTurnToCamera(TurnDelayAfterTrick);
    }

    public void Sit()
    {
        IsSitting = true;
        animator.SetBool("isSitting", true);
        if (Camera.Main is { } camera) SetTemporaryObjectOfInterest(camera.Transform, timeOut: 2, overrideCurrent: false);
    }

    public void Stand()
    {
        IsSitting = false;
        animator.SetBool("isSitting", false);
    }

    /// <summary>Makes the dog turn to the player and sit down, unless it already faces the player.</summary>
    public virtual void TurnToCamera()
    {
        if (Camera.Main is not { } camera) return;
        var toCamera = (camera.Transform.Position - Transform.Position).With(y: 0);
        bool isTurnedAway = Angle.Between(Transform.Forward with { Y = 0 }, toCamera) > MaxFacingError;
        if (isTurnedAway) Restart(ref behaviour, TurnAndSit());
    }

    public virtual void OnHitByWater(WaterSquirter sourceWaterSquirter)
    {
        if (IsRunningAway) return;
        StopBehaviour();
        Stand();
        wetReaction.HandleHitByWater(sourceWaterSquirter);
    }

    /// <summary>
    /// Ends the dog's reaction to water. Overrides make the dog run away. Called when the dog has had too many hits by water.
    /// </summary>
    public virtual void RunAway(Transform awayFromTransform) => wetReaction.End();

    /// <summary>Makes the dog return after it has run away. Does nothing by default.</summary>
    public virtual void RunBack() { }

    void IRepositionable.GetUp()
    {
        if (IsOnGround) Stand();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        wetReaction = new(this, dryingDelay: .5f, maxHits: 11);
        wetReaction.Hit += hits =>
        {
            if (hits == 1) PlayOnce(barkClip);
        };
        wetReaction.LimitReached += squirter => RunAway(squirter.Transform);
        wetReaction.ShakeStarted += () => PlayOnce(shakeClip);
        wetReaction.Dry += () => PlayOnce(moanClip);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        escape = new(this, turnSmoothTime);
        zPos = Transform.Position.Z;
        RunCoroutine(SwishTailPeriodically());
        FlickEarsOccasionally();
        if (SnapPeg is null) TurnToCamera();
    }

    protected override void HandleActionsCancelled()
    {
        base.HandleActionsCancelled();
        StopBehaviour();
    }

    protected void StopBehaviour() => behaviour?.Stop();

    protected void DelayedTurnToCamera(float seconds) => After(ref behaviour, seconds, () =>
    {
        if (IsOnGround) TurnToCamera();
    });

    /// <summary>Waits until the dog is idle, and then calls an action.</summary>
    protected IEnumerator<Wait> WhenIdle(Action action)
    {
        while (!IsIdle()) yield return Wait.NextFrame;
        action();
    }

    void Perform(Trick trick)
    {
        switch (trick)
        {
            case Trick.Sit:
                Sit();
                break;
            // A dog on a peg has no room to run in circles.
            case Trick.ChaseTail when SnapPeg is null:
                SetTriggerBriefly("TailChase", resetAfter: .3f);
                PlayOnce(barkClip);
                break;
            default:
                SetTriggerBriefly("ShakeOffWater", resetAfter: .3f);
                PlayOnce(shakeClip);
                break;
        }
    }

    IEnumerator<Wait> TurnAndSit()
    {
        const float Duration = .3f;
        var startRotation = Transform.Rotation;
        var targetRotation = Angle.LookRotation(-Vector3.UnitZ);
        try
        {
            CurrentWalkSpeed = 1;
            yield return Over(Duration, progress => Transform.Rotation = Quaternion.Slerp(startRotation, targetRotation, progress));
        }
        finally { CurrentWalkSpeed = 0; }
        Sit();
    }

    IEnumerator<Wait> SwishTailPeriodically()
    {
        while (true)
        {
            yield return Wait.Seconds(GameRandom.Range(4, 8f));
            animator.SetTrigger("TailSwish");
        }
    }
}
