namespace Mobbi.RescueAdventure;

/// <summary>
/// A dog that comes to rest with its face to the viewer and sits, and has something else to show for every tap: its tail, a shake, a seat.
/// </summary>
public class Dog : Animal, IHitByWaterHandler, IRepositionable
{
    /// <summary>Degrees that it may look past the viewer.</summary>
    const float MaxFacingError = 45;

    /// <summary>Seconds from a trick to the turn that follows.</summary>
    const float TurnDelayAfterTrick = 4;

    public SoundClip barkClip = null!;
    public SoundClip moanClip = null!;
    public SoundClip shakeClip = null!;

    /// <summary>Seconds after it has been put down until it turns to the viewer.</summary>
    public float turnToCamDelay = 1;

    /// <summary>In seconds, for the turns of those that run.</summary>
    public float turnSmoothTime = .1f;

    /// <summary>What it is about, until a finger, water or something newer ends that.</summary>
    protected Coroutine? behaviour;

    protected Escape escape = null!;

    Soaking soaking = null!;

    public bool IsSitting { get; private set; }

    public bool IsRunningAway => escape.IsRunning;

    /// <summary>The z at which it stands by itself.</summary>
    protected float zPos { get; private set; }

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
        if (IsOnGround) TurnToCameraAfter(turnToCamDelay);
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
        int trick = Chance.Range(0, 3);
        if (IsSitting) Stand();
        else if (trick == 1)
        {
            Sit();
            return;
        }
        else if (trick == 0 && SnapPeg is null) Show("TailChase", barkClip);
        else Show("ShakeOffWater", shakeClip);
        if (SnapPeg is null) TurnToCameraAfter(TurnDelayAfterTrick);
    }

    public void Sit()
    {
        IsSitting = true;
        animator.SetBool("isSitting", true);
        if (Camera.Main is { } camera) SetTemporaryObjectOfInterest(camera.Transform, 2, false);
    }

    public void Stand()
    {
        IsSitting = false;
        animator.SetBool("isSitting", false);
    }

    /// <summary>Turns round and sits, unless it faces the viewer already.</summary>
    public virtual void TurnToCamera()
    {
        if (Camera.Main is { } camera
            && Angle.Between(Transform.Forward with { Y = 0 },
            (camera.Transform.Position - Transform.Position).With(y: 0)) > MaxFacingError)
            Restart(ref behaviour, TurnAndSit());
    }

    public virtual void OnHitByWater(WaterSquirter sourceWaterSquirter)
    {
        if (IsRunningAway) return;
        StopBehaviour();
        Stand();
        soaking.HitBy(sourceWaterSquirter);
    }

    /// <summary>It has had enough water. What then, the dog of each place knows.</summary>
    public virtual void RunAway(Transform awayFromTransform) => soaking.End();

    public virtual void RunBack() { }

    void IRepositionable.GetUp()
    {
        if (IsOnGround) Stand();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        soaking = new(this, dryAfter: .5f, enough: 11);
        soaking.Hit += hits =>
        {
            if (hits == 1) PlayOnce(barkClip);
        };
        soaking.StoppedMinding += squirter => RunAway(squirter.Transform);
        soaking.Shaking += () => PlayOnce(shakeClip);
        soaking.Dry += () => PlayOnce(moanClip);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        escape = new(this, turnSmoothTime);
        zPos = Transform.Position.Z;
        Run(SwishTailNowAndThen());
        FlickEarsOccasionally();
        if (SnapPeg is null) TurnToCamera();
    }

    protected override void HandleLetGo()
    {
        base.HandleLetGo();
        StopBehaviour();
    }

    protected void StopBehaviour() => behaviour?.Stop();

    protected void TurnToCameraAfter(float seconds) => After(ref behaviour, seconds, () =>
    {
        if (IsOnGround) TurnToCamera();
    });

    /// <summary>For a routine: acts as soon as it has nothing else to do.</summary>
    protected IEnumerator<Wait> WhenIdle(Action action)
    {
        while (!IsIdle()) yield return Wait.Frame;
        action();
    }

    void Show(string trick, SoundClip sound)
    {
        Trigger(trick, .3f);
        PlayOnce(sound);
    }

    IEnumerator<Wait> TurnAndSit()
    {
        const float Duration = .3f;
        var from = Transform.Rotation;
        var toViewer = Angle.LookRotation(-Vector3.UnitZ);
        try
        {
            CurrentWalkSpeed = 1;
            yield return Over(Duration, progress => Transform.Rotation = Quaternion.Slerp(from, toViewer, progress));
        }
        finally { CurrentWalkSpeed = 0; }
        Sit();
    }

    IEnumerator<Wait> SwishTailNowAndThen()
    {
        while (true)
        {
            yield return Wait.Seconds(Chance.Range(4, 8f));
            animator.SetTrigger("TailSwish");
        }
    }
}
