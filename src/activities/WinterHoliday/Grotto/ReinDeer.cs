namespace Mobbi.WinterHoliday;

/// <summary>
/// Santa's reindeer, with a festive spirit level from 0 to 1. Taps, and presents given to kids, raise the level. Above a threshold, the
/// reindeer floats among stars until the spirit runs out.
/// </summary>
public sealed class ReinDeer : Animal
{
    /// <summary>Minimum horizontal drag speed for the reindeer to turn in the drag direction, in units per second.</summary>
    const float TurningSpeed = .5f;

    // Height above which the reindeer moves its legs as in the air, in units.
    const float MinLevitationHeight = .1f;

    public ParticleSystem bigStarsParticleSystem = null!;
    public ParticleSystem starDustParticleSystem = null!;

    /// <summary>Drain rate of the festive spirit level (0 to 1), per second.</summary>
    public float spiritGoAwayRate = 1;

    /// <summary>Height of the floating reindeer, in units.</summary>
    public float levitatingHeight = 2;

    /// <summary>Smoothing time of the reindeer's rise and descent, in seconds.</summary>
    public float levitatingSmoothTime = 2;

    /// <summary>Look-at target of the reindeer while dragged.</summary>
    public Transform draggingFocalPoint = null!;

    public SoundClip reindeerLevitationClip = null!;

    public SoundClip[] onTapSparklesClips = [];

    Coroutine? levitation;
    VelocityTracker dragTracker;

    float zPos;

    FestiveSpirit Spirit => field ??= new(bigStarsParticleSystem, starDustParticleSystem);

    public bool IsLevitating => levitation is { IsRunning: true };

    protected override void OnStarted()
    {
        base.OnStarted();
        zPos = Transform.Position.Z;
        RunCoroutine(SwishTailPeriodically());
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        Spirit.Drain(Time.Delta * spiritGoAwayRate);
    }

    public override void OnTap(PointerEvent eventData)
    {
        AddSpirit(.6f, 1);
        PlayOnce(GameRandom.Pick(onTapSparklesClips));
    }

    /// <summary>
    /// Raises the reindeer's festive spirit level and emits stars. If the level is high enough, the reindeer starts to float.
    /// </summary>
    /// <param name="depleteRate">Multiplier for the drain rate from now on.</param>
    /// <param name="value">Amount to add to the level, from 0 to 1.</param>
    public void AddSpirit(float value, float depleteRate)
    {
        Spirit.Raise(value, depleteRate);
        if (!IsInAir) TryLevitate();
    }

    void TryLevitate()
    {
        if (!Spirit.IsHigh || SnapPeg is not null || IsLevitating || IsDragged) return;
        StartFloating();
        PlayOnce(reindeerLevitationClip);
    }

    void StartFloating() => Restart(ref levitation, Float());

    IEnumerator<Wait> Float()
    {
        IsInAir = false;
        bool isOnGround = Transform.Position.Y <= floorLevel;
        if (isOnGround) ZoomIn();
        var velocity = Vector3.Zero;
        bool wasRising = false;
        try
        {
            while (!Spirit.HasRunOut)
            {
                Transform.Position = GetNextFloatPosition(ref velocity);
                animator.SetBool("isLevitating", Transform.Position.Y > MinLevitationHeight);
                // The reindeer looks surprised whenever it starts to rise.
                bool isRising = velocity.Y > 0;
                if (isRising && !wasRising) animator.SetTrigger("LevitatingSurprise");
                wasRising = isRising;
                yield return Wait.NextFrame;
            }
            Transform.Position = Transform.Position with { Y = floorLevel };
        }
        finally
        {
            animator.SetBool("isLevitating", false);
        }
    }

    // Zooms in on the reindeer for a while.
    void ZoomIn() =>
        CameraEffects.Instance.AliveOrNull()?.ZoomFocus(Transform.Position.Add(y: 1.5f), distance: 8, duration: 4, smoothTime: 4);

    Vector3 GetNextFloatPosition(ref Vector3 velocity)
    {
        float height = Spirit.IsHigh ? levitatingHeight : floorLevel;
        Vector3 target = new(Transform.Position.X, height, zPos);
        var position = Smooth.Damp(Transform.Position, target, ref velocity, levitatingSmoothTime);
        return position with { Y = MathF.Max(position.Y, floorLevel) };
    }

    protected override void HandleOnDragBegin(PointerEvent eventData)
    {
        dragTracker = new(Transform.Position);
        ObjectOfInterest = draggingFocalPoint;
    }

    /// <summary>Moves the dragged reindeer and turns it in the drag direction.</summary>
    protected override void HandleOnDragUpdate(Vector3 position, Quaternion rotation, PointerEvent eventData)
    {
        dragTracker.Update(position);
        if (MathF.Abs(dragTracker.Velocity.X) > TurningSpeed) dragDir = MathF.Sign(dragTracker.Velocity.X);
        var newRotation =
            GeometryClasses.SmoothDampRotation(Transform.Rotation, GetSideRotation(dragDir), ref snapRotVelocity, snapSmoothTime);
        base.HandleOnDragUpdate(position, newRotation, eventData);
    }

    protected override void HandleOnDragEnd(PointerEvent eventData)
    {
        if (!IsLevitating && !IsInAir && SnapPeg is null && Spirit.IsHigh) StartFloating();
        ObjectOfInterest = null;
    }

    /// <summary>
    /// Makes the reindeer float if its festive spirit level is high enough, or fall otherwise. Called when the player releases it in
    /// mid-air.
    /// </summary>
    public override void Drop()
    {
        if (Spirit.IsHigh) StartFloating();
        else base.Drop();
    }

    /// <summary>
    /// Ends the fall or flight when the reindeer lands. If its festive spirit level is high enough by then, it rises again.
    /// </summary>
    public override void Land()
    {
        base.Land();
        TryLevitate();
    }

    /// <summary>Stops the reindeer from floating when a drag begins.</summary>
    protected override void HandleActionsCancelled()
    {
        base.HandleActionsCancelled();
        levitation?.Stop();
    }

    IEnumerator<Wait> SwishTailPeriodically()
    {
        while (true)
        {
            yield return Wait.Seconds(GameRandom.Range(4, 8f));
            SwishTail();
        }
    }

    public void SwishTail() => animator.SetTrigger("TailSwish");
}
