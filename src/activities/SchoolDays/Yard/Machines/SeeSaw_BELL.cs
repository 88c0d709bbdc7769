namespace Mobbi.SchoolDays;

/// <summary>
/// The see-saw. It leans to whoever sits there alone, and throws them up at a tap; with two it goes up and down by itself for a while.
/// </summary>
public sealed class SeeSaw_BELL : AbstractTouchable
{
    const float Throw = .2f;
    const float FlightTime = .3f;
    const float Pause = 5;

    public Transform seeSawPivot = null!;
    public AttachPoint leftBench = null!;
    public AttachPoint rightBench = null!;
    public ParticleSystem leftBenchVFX = null!;
    public ParticleSystem rightBenchVFX = null!;
    public float turningTime = .6f;
    public float zFinalRotation = 21;
    public float bothKidsSwingingTimeout = 10;

    Coroutine? moving;
    Tottle_BELL? thrown;
    bool isTilting;
    float tilt;
    double nextTapTime;

    public List<AttachPoint> Attachpoints => [leftBench, rightBench];

    Tottle_BELL? LeftKid => leftBench.Attached as Tottle_BELL;

    Tottle_BELL? RightKid => rightBench.Attached as Tottle_BELL;

    static SceneController_BELL Yard => SceneController_BELL.Instance;

    /// <summary>Is up in the air, and comes down on the same bench.</summary>
    public bool IsThrowing(Tottle_BELL figure) => thrown == figure;

    /// <summary>A tap on it, or on somebody who sits there.</summary>
    public void OnTouched()
    {
        if (thrown is not null || Time.Now < nextTapTime) return;
        Yard.ResetTimeout();
        if (LeftKid is not null && RightKid is not null)
        {
            // It goes on as it does; one that has come to rest begins anew.
            if (isTilting) return;
            Settle();
        }
        else if (LeftKid is { } left) Restart(ref moving, ThrowUp(left, leftBench, -zFinalRotation));
        else if (RightKid is { } right) Restart(ref moving, ThrowUp(right, rightBench, zFinalRotation));
        else Restart(ref moving, TiltEmpty());
        nextTapTime = Time.Now + Pause;
    }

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

    protected override void HandleTap() => OnTouched();

    // A finger may also push it down.
    protected override void HandleSwipe(float distance, MobbiTouchInputType type)
    {
        if (type == MobbiTouchInputType.SwipeDown) OnTouched();
    }

    void HandleAttached(IAttachable item, AttachPoint bench)
    {
        if (item is not Tottle_BELL figure) return;
        figure.CancelDrag();
        figure.ResetNeck();
        figure.CanLookAround = false;
        figure.CurrentPlaygroundArea = Tottle_BELL.PlaygroundArea.SeeSaw;
        Yard.ResetTimeout();
        if (thrown is null) Settle();
    }

    void HandleDetached(IAttachable item, AttachPoint bench)
    {
        if (item is not Tottle_BELL figure) return;
        figure.CurrentPlaygroundArea = Tottle_BELL.PlaygroundArea.None;
        // Somebody who has been thrown up may be thrown again as soon as he sits.
        nextTapTime = 0;
        Yard.ResetTimeout();
        if (thrown is null) Settle();
    }

    void Settle() => Restart(ref moving, LeanToRiders());

    IEnumerator<Wait> LeanToRiders()
    {
        if (LeftKid is null || RightKid is null)
        {
            yield return Tilt(LeftKid is not null ? zFinalRotation : RightKid is not null ? -zFinalRotation : 0);
            yield break;
        }
        for (double end = Time.Now + bothKidsSwingingTimeout; Time.Now < end;)
            yield return Tilt(tilt > 0 ? -zFinalRotation : zFinalRotation);
        yield return Wait.Seconds(1);
        (Chance.Happens(.5f) ? RightKid : LeftKid)?.WaveAt(null);
    }

    IEnumerator<Wait> TiltEmpty()
    {
        yield return Tilt(Chance.Happens(.5f) ? zFinalRotation : -zFinalRotation);
        yield return Tilt(0);
    }

    IEnumerator<Wait> ThrowUp(Tottle_BELL kid, AttachPoint bench, float up)
    {
        yield return Tilt(up, Throw);
        if (kid.AttachPoint != bench || kid.IsDragging) yield break;
        thrown = kid;
        kid.Detach();
        bench.ReserveFor(kid);
        kid.IsTouchable = false;
        Tilt(0);
        try { yield return Wait.For(kid.Transform.JumpTo(kid.Transform.Position, 1, FlightTime)); }
        finally
        {
            thrown = null;
            kid.IsTouchable = true;
            kid.AttachToPoint(bench);
            bench.CancelReservationFor(kid);
            if (kid.AttachPoint != bench) After(0, Settle);
        }
    }

    Wait Tilt(float angle, float? seconds = null)
    {
        if (tilt == angle) return Wait.Seconds(seconds ?? turningTime);
        tilt = angle;
        isTilting = true;
        Tweening.Kill(seeSawPivot);
        return Wait.For(seeSawPivot.RotateLocalTo(new Vector3(0, 0, angle), seconds ?? turningTime).WhenKilled(() => isTilting = false)
            .WhenDone(() =>
        {
            if (angle == 0) return;
            Sound.PlayIfIdle(SFX.sd_seesaw_squeak, Transform);
            (angle > 0 ? leftBenchVFX : rightBenchVFX).Play();
        }));
    }
}
