namespace Mobbi.SchoolDays;

/// <summary>
/// See-saw for two riders. With one rider, it tilts to that side, and a tap throws the rider into the air. With two riders, it rocks on its
/// own for a while.
/// </summary>
public sealed class SeeSaw_BELL : AbstractTouchable
{
    /// <summary>Duration of the quick tilt that throws a rider into the air, in seconds.</summary>
    const float ThrowTiltSeconds = .2f;

    const float FlightSeconds = .3f;
    const float FlightHeight = 1;

    /// <summary>Cooldown between taps on the see-saw, in seconds.</summary>
    const float TapCooldown = 5;

    public Transform seeSawPivot = null!;
    public AttachPoint leftBench = null!;
    public AttachPoint rightBench = null!;
    public ParticleSystem leftBenchVFX = null!;
    public ParticleSystem rightBenchVFX = null!;

    /// <summary>Time for the see-saw to tilt to one side, in seconds.</summary>
    public float turningTime = .6f;

    /// <summary>Maximum tilt of the see-saw, in degrees. Positive angles lower the left bench.</summary>
    public float zFinalRotation = 21;

    /// <summary>How long the see-saw rocks with two riders, in seconds.</summary>
    public float bothKidsSwingingTimeout = 10;

    Coroutine? movement;
    Tweener? tilting;

    /// <summary>Rider who is airborne after being thrown by the see-saw, or null.</summary>
    Tottle_BELL? thrownKid;

    /// <summary>Tilt that the see-saw is moving to or resting at, in degrees. Positive angles lower the left bench.</summary>
    float targetTilt;

    double nextTapTime;

    public List<AttachPoint> Attachpoints => [leftBench, rightBench];

    Tottle_BELL? LeftKid => leftBench.Attached as Tottle_BELL;

    Tottle_BELL? RightKid => rightBench.Attached as Tottle_BELL;

    bool HasTwoRiders => LeftKid is not null && RightKid is not null;

    /// <summary>Occupied bench of the see-saw, or null if both are empty. The left bench if both are occupied.</summary>
    AttachPoint? OccupiedBench => Attachpoints.Find(static bench => bench.Attached is Tottle_BELL);

    static SceneController_BELL Yard => SceneController_BELL.Instance;

    protected override void OnCreated()
    {
        base.OnCreated();
        IsSwipeable = true;
        foreach (var bench in Attachpoints)
        {
            bench.OnItemAttached += HandleAttached;
            bench.OnItemDetached += HandleDetached;
        }
    }

    /// <summary>Returns whether a figure is airborne after being thrown by the see-saw.</summary>
    public bool IsThrowing(Tottle_BELL figure) => thrownKid == figure;

    /// <summary>Handles a tap on the see-saw or a rider: throws a single rider into the air, or rocks the see-saw.</summary>
    public void OnTouched()
    {
        if (thrownKid is not null || Time.Now < nextTapTime) return;
        Yard.ResetTimeout();
        // With two riders, a tap only has an effect if the see-saw is at rest.
        if (HasTwoRiders && tilting is { IsAlive: true }) return;
        Restart(ref movement, ReactToTap());
        nextTapTime = Time.Now + TapCooldown;
    }

    IEnumerator<Wait> ReactToTap()
    {
        if (HasTwoRiders) return MoveWithRiders();
        return OccupiedBench is { } bench ? ThrowUp((Tottle_BELL)bench.Attached!, bench) : TiltEmpty();
    }

    /// <summary>Coroutine that throws a rider into the air, to land back on the same bench.</summary>
    IEnumerator<Wait> ThrowUp(Tottle_BELL kid, AttachPoint bench)
    {
        yield return TiltTo(-GetLoweringTilt(bench), ThrowTiltSeconds);
        if (kid.AttachPoint != bench || kid.IsDragging) yield break;
        LeaveBench(kid, bench);
        TiltTo(0);
        try { yield return Wait.For(kid.Transform.JumpTo(kid.Transform.Position, FlightHeight, FlightSeconds)); }
        finally { LandOnBench(kid, bench); }
    }

    void LeaveBench(Tottle_BELL kid, AttachPoint bench)
    {
        thrownKid = kid;
        kid.Detach();
        bench.ReserveFor(kid);
        kid.IsTouchable = false;
    }

    void LandOnBench(Tottle_BELL kid, AttachPoint bench)
    {
        thrownKid = null;
        kid.IsTouchable = true;
        kid.AttachToPoint(bench);
        bench.CancelReservationFor(kid);
        bool hasMissedBench = kid.AttachPoint != bench;
        if (hasMissedBench) After(0, RestartMovement);
    }

    /// <summary>Tilts the see-saw and waits until the tilt is complete.</summary>
    /// <param name="angle">Target tilt, in degrees. Positive angles lower the left bench.</param>
    /// <param name="seconds">Duration of the tilt, in seconds, or null for <see cref="turningTime"/>.</param>
    Wait TiltTo(float angle, float? seconds = null)
    {
        float duration = seconds ?? turningTime;
        if (targetTilt == angle) return Wait.Seconds(duration);
        targetTilt = angle;
        Tweening.Kill(seeSawPivot);
        tilting = seeSawPivot.RotateLocalTo(new Vector3(0, 0, angle), duration).WhenDone(() => HandleTilted(angle));
        return Wait.For(tilting);
    }

    void HandleTilted(float angle)
    {
        if (angle == 0) return;
        Sound.PlayIfIdle(SFX.sd_seesaw_squeak, Transform);
        var dust = angle > 0 ? leftBenchVFX : rightBenchVFX;
        dust.Play();
    }

    /// <summary>Returns the see-saw tilt that lowers a bench to the ground, in degrees.</summary>
    float GetLoweringTilt(AttachPoint bench) => bench == leftBench ? zFinalRotation : -zFinalRotation;

    IEnumerator<Wait> TiltEmpty()
    {
        yield return TiltTo(GameRandom.Happens(.5f) ? zFinalRotation : -zFinalRotation);
        yield return TiltTo(0);
    }

    protected override void HandleTap() => OnTouched();

    // Treats a swipe as a tap, because the player may try to push the see-saw down.
    protected override void HandleSwipe(float distance, MobbiTouchInputType type)
    {
        if (type == MobbiTouchInputType.SwipeDown) OnTouched();
    }

    void HandleAttached(IAttachable item, AttachPoint bench)
    {
        if (item is not Tottle_BELL figure) return;
        figure.ResetNeck();
        figure.CanLookAround = false;
        figure.CurrentPlaygroundArea = Tottle_BELL.PlaygroundArea.SeeSaw;
        Yard.ResetTimeout();
        if (thrownKid is null) RestartMovement();
    }

    void HandleDetached(IAttachable item, AttachPoint bench)
    {
        if (item is not Tottle_BELL figure) return;
        figure.CurrentPlaygroundArea = Tottle_BELL.PlaygroundArea.None;
        // Allows the next tap to throw the rider again as soon as the rider sits.
        nextTapTime = 0;
        Yard.ResetTimeout();
        if (thrownKid is null) RestartMovement();
    }

    void RestartMovement() => Restart(ref movement, MoveWithRiders());

    /// <summary>Tilts the see-saw towards a single rider. With two riders, rocks it for a while, and then makes one of them wave.</summary>
    IEnumerator<Wait> MoveWithRiders()
    {
        const float WaveDelay = 1;
        // The player may only be dragging a figure past the bench.
        yield return Wait.While(() => Attachpoints.Exists(static bench => bench.Attached is Tottle_BELL { IsDragging: true }));
        if (!HasTwoRiders)
        {
            yield return TiltTo(OccupiedBench is { } bench ? GetLoweringTilt(bench) : 0);
            yield break;
        }
        double endTime = Time.Now + bothKidsSwingingTimeout;
        while (Time.Now < endTime) yield return TiltTo(targetTilt > 0 ? -zFinalRotation : zFinalRotation);
        yield return Wait.Seconds(WaveDelay);
        var wavingKid = GameRandom.Happens(.5f) ? RightKid : LeftKid;
        wavingKid?.WaveAtCamera();
    }
}
