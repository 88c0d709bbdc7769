namespace Mobbi.Cars;

/// <summary>
/// Holds the hose. Lifted, he turns to the car and sprays for as long as he hangs there; a tap is worth a short spritz. Put down elsewhere,
/// he walks back to his place.
/// </summary>
public sealed class CarWashAttendant : Human, ICarWashSplashable
{
    static readonly int happyId = Animator.Hash("Happy");
    static readonly int shakeOfWaterId = Animator.Hash("Shake");
    static readonly int armLiftId = Animator.Hash("armLift");

    static readonly Wait armDelay = Wait.Seconds(.25f);
    static readonly Wait returnHomeDelay = Wait.Seconds(4);

    /// <summary>The nozzle.</summary>
    public Transform waterStartPosition = null!;

    public WaterStream hoseWater = null!;

    /// <summary>Fingers carry him at this depth.</summary>
    public float zDrag;

    /// <summary>Runs the place that he works in.</summary>
    public CarWashController controller = null!;

    CarWashCar? targetCar;
    Vector3 homeSpot;
    Coroutine? returning;
    bool canDrag;

    public override bool CanBeDragged => canDrag;

    public override bool CanLookAround() => !(isInAir && isDragged) && base.CanLookAround();

    /// <summary>He greets a new car. Until the first one he cannot be moved.</summary>
    public void SetTargetCar(CarWashCar? car)
    {
        targetCar = car;
        if (car is null) return;
        WaveAt(car.Transform);
        canDrag = true;
    }

    /// <summary>He rests until the next car comes.</summary>
    public void Celebrate()
    {
        canDrag = false;
        touchEventData = null;
        animator.SetTrigger(happyId);
        ResetTrigger(happyId, .25f);
    }

    public void Splash()
    {
        ExpressionChange(HumanExpression.Surprised, .6f);
        animator.SetTrigger(shakeOfWaterId);
        ResetTrigger(shakeOfWaterId, .1f);
    }

    /// <summary>Shows the child what he can do.</summary>
    public void HandleTimeOut()
    {
        if (!canDrag) return;
        controller.ResetTimeout();
        if (!hoseWater.IsActive) Run(Spritz());
    }

    public void SetHoseActive(bool value)
    {
        hoseWater.SetActive(value);
        if (value) controller.PlayHoseLoop();
        else controller.StopHoseLoop();
    }

    public override void OnTap(PointerEvent pointer) => HandleTimeOut();

    public override Plane GetDraggingPlane() => DragPlane.Through(new(0, 0, zDrag));

    protected override void OnStarted()
    {
        base.OnStarted();
        homeSpot = Transform.Position;
        animator.SetFloat(armLiftId, .5f);
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        hoseWater.UpdateStream(waterStartPosition);
    }

    protected override void HandleOnDragBegin(PointerEvent pointer)
    {
        Tweening.Kill(Transform);
        controller.CancelTimeout();
        returning?.Stop();
        SetHoseActive(true);
    }

    protected override void HandleOnDragUpdate(Vector3 position, Quaternion rotation, PointerEvent pointer)
    {
        var target = isInAir ? targetCar.OrNull() : null;
        if (target is not null) rotation = Quaternion.Slerp(Transform.Rotation, RotationTowards(target), MathF.Min(7 * Time.Delta, 1));
        base.HandleOnDragUpdate(position, rotation, pointer);
        if (target is not null) animator.SetFloat(armLiftId, ArmHeight(target));
    }

    protected override void HandleOnDragEnd(PointerEvent pointer)
    {
        controller.ResetTimeout();
        SetHoseActive(false);
        returning = Run(ReturnHome());
    }

    /// <summary>Along the floor.</summary>
    Quaternion RotationTowards(CarWashCar car) => Angle.LookRotation((car.Transform.Position - Transform.Position) with { Y = 0 });

    // The higher he hangs, the more he points down.
    float ArmHeight(CarWashCar car)
    {
        var offset = car.Transform.Position - Transform.Position;
        float pitch = float.RadiansToDegrees(MathF.Atan2(-offset.Y, MathF.Abs(offset.Z)));
        return Utils.RemapValue(pitch, 10, 75, .6f, .2f);
    }

    IEnumerator<Wait> Spritz()
    {
        if (targetCar.OrNull() is { } car) Transform.RotateTo(RotationTowards(car), .2f);
        yield return SetArmHeight(targetCar.OrNull() is { IsTall: true } ? .9f : .7f, .2f);
        SetHoseActive(true);
        yield return armDelay;
        // A finger may have taken him meanwhile.
        if (isDragged) yield break;
        SetHoseActive(false);
        yield return SetArmHeight(.5f, .1f);
        yield return Wait.Seconds(.8f);
        if (!isDragged && IsIdle()) TurnToCamera();
    }

    Coroutine SetArmHeight(float value, float time)
    {
        float from = animator.GetFloat(armLiftId);
        return Over(time, progress => animator.SetFloat(armLiftId, float.Lerp(from, value, Easing.Quadratic.InOut(progress))));
    }

    IEnumerator<Wait> ReturnHome()
    {
        yield return returnHomeDelay;
        if (Vector3.Distance(Transform.Position, homeSpot) <= 1) yield break;
        ResetNeckRotations();
        WalkTo(homeSpot, TurnToCamera);
    }
}
