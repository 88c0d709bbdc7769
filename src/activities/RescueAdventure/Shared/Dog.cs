namespace Mobbi.RescueAdventure;

/// <summary>Dog that performs a random trick when tapped. When it has nothing else to do, it turns to the player and sits down.</summary>
public class Dog : Animal, IHitByWaterHandler, IRepositionable
{
    /// <summary>
    /// Maximum angle between the dog's facing direction and the player for the dog to count as facing the player, in degrees.
    /// </summary>
    const float MaxFacingError = 45;

    /// <summary>Delay between a trick and the dog's turn to the player, in seconds.</summary>
    const float TurnDelayAfterTrick = 4;

    public SoundClip barkClip = null!;
    public SoundClip moanClip = null!;
    public SoundClip shakeClip = null!;

    /// <summary>Delay between the end of a drag and the dog's turn to the player, in seconds.</summary>
    public float turnToCamDelay = 1;

    /// <summary>Smoothing time of the dog's turns while it runs, in seconds.</summary>
    public float turnSmoothTime = .1f;

    /// <summary>Coroutine of the dog's current action. Interrupted by a touch, a hit by water or a new action.</summary>
    protected Coroutine? behaviour;

    protected EscapeMovement escape = null!;

    WetReaction wetReaction = null!;

    enum Trick { ChaseTail, Sit, ShakeOffWater }

    public bool IsSitting { get; private set; }

    public bool IsRunningAway => escape.IsRunning;

    /// <summary>Initial Z coordinate of the dog.</summary>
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

    protected override void HandleOnDragEnd(PointerEvent eventData)
    {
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

    /// <summary>Makes the dog turn to the player and sit down. Has no effect if it already faces the player.</summary>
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
    /// Called when the dog has been hit by water too often. Only ends its reaction to the water by default. Overrides make it run away.
    /// </summary>
    /// <param name="awayFromTransform">Danger that the dog runs away from.</param>
    public virtual void RunAway(Transform awayFromTransform) => wetReaction.End();

    /// <summary>Makes the dog come back after running away. Does nothing by default.</summary>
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

    /// <summary>Coroutine that waits until the dog is idle, and then invokes a callback.</summary>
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
        // A dog that sits cannot step aside.
        while (IsSettling) yield return Wait.NextFrame;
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
