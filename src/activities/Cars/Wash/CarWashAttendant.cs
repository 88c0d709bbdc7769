namespace Mobbi.Cars;

/// <summary>
/// Component for the attendant of the car wash, who holds a hose. While the player drags him through the air, he faces the car and sprays
/// it. When tapped, he sprays briefly. After a drag, he walks back to his place.
/// </summary>
public sealed class CarWashAttendant : Human, ICarWashSplashable
{
    static readonly int happyId = Animator.Hash("Happy");
    static readonly int shakeOfWaterId = Animator.Hash("Shake");
    static readonly int armLiftId = Animator.Hash("armLift");

    /// <summary>Position of the attendant's arm while he does not spray, from 0 (down) to 1 (steeply raised).</summary>
    const float RestingArmLift = .5f;

    static readonly Wait armDelay = Wait.Seconds(.25f);
    static readonly Wait returnHomeDelay = Wait.Seconds(4);

    /// <summary>Transform at the opening of the hose's nozzle, from which the water comes.</summary>
    public Transform waterStartPosition = null!;

    public WaterStream hoseWater = null!;

    /// <summary>Z coordinate of the plane in which the player drags the attendant.</summary>
    public float zDrag;

    public CarWashController controller = null!;

    /// <summary>Car in the washing bay, which the attendant sprays. Null if there is none.</summary>
    CarWashCar? targetCar;

    Vector3 homeSpot;
    Coroutine? returning;
    bool canDrag;

    public override bool CanBeDragged => canDrag;

    public override bool CanLookAround() => !(isInAir && isDragged) && base.CanLookAround();

    /// <summary>
    /// Sets the car that the attendant sprays, and makes him wave at it. The player cannot drag him before the first car has arrived.
    /// </summary>
    /// <param name="car">The car in the bay, or null.</param>
    public void SetTargetCar(CarWashCar? car)
    {
        targetCar = car;
        if (car is null) return;
        WaveAt(car.Transform);
        canDrag = true;
    }

    /// <summary>Makes the attendant cheer. The player cannot drag him until the next car arrives.</summary>
    public void Celebrate()
    {
        canDrag = false;
        touchEventData = null;
        animator.SetTrigger(happyId);
        ResetTrigger(happyId, delay: .25f);
    }

    public void Splash()
    {
        ExpressionChange(HumanExpression.Surprised, seconds: .6f);
        animator.SetTrigger(shakeOfWaterId);
        ResetTrigger(shakeOfWaterId, delay: .1f);
    }

    /// <summary>Makes the attendant spray briefly, to prompt the player. Called when the player has been idle.</summary>
    public void HandleTimeOut() => SprayIfIdle();

    /// <summary>Turns the water of the attendant's hose and its sound on or off.</summary>
    public void SetHoseActive(bool value)
    {
        hoseWater.SetActive(value);
        if (value) controller.PlayHoseLoop();
        else controller.StopHoseLoop();
    }

    public override void OnTap(PointerEvent pointer) => SprayIfIdle();

    public override Plane GetDraggingPlane() => DragPlane.CreateThrough(new(0, 0, zDrag));

    protected override void OnStarted()
    {
        base.OnStarted();
        homeSpot = Transform.Position;
        animator.SetFloat(armLiftId, RestingArmLift);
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
        const float TurnSpeed = 7;
        // In the air, the attendant faces the car and points the hose at it.
        var car = isInAir ? targetCar.AliveOrNull() : null;
        if (car is not null) rotation = Quaternion.Slerp(Transform.Rotation, GetRotationTo(car), MathF.Min(TurnSpeed * Time.Delta, 1));
        base.HandleOnDragUpdate(position, rotation, pointer);
        if (car is not null) animator.SetFloat(armLiftId, GetArmLift(car));
    }

    protected override void HandleOnDragEnd(PointerEvent pointer)
    {
        controller.ResetTimeout();
        SetHoseActive(false);
        returning = RunCoroutine(ReturnHome());
    }

    void SprayIfIdle()
    {
        if (!canDrag) return;
        controller.ResetTimeout();
        if (!hoseWater.IsActive) RunCoroutine(SprayBriefly());
    }

    /// <summary>Returns the upright rotation in which the attendant faces a car.</summary>
    Quaternion GetRotationTo(CarWashCar car) => Angle.LookRotation((car.Transform.Position - Transform.Position) with { Y = 0 });

    /// <summary>Returns the arm position in which the attendant points the hose at a car, from 0 (down) to 1 (steeply raised).</summary>
    float GetArmLift(CarWashCar car)
    {
        // Pitch from the attendant to the car, in degrees, and how far the arm is raised for it.
        const float MinPitch = 10, MaxPitch = 75;
        const float HighLift = .6f, LowLift = .2f;
        var offset = car.Transform.Position - Transform.Position;
        float pitch = float.RadiansToDegrees(MathF.Atan2(-offset.Y, MathF.Abs(offset.Z)));
        return Utils.RemapValue(pitch, MinPitch, MaxPitch, HighLift, LowLift);
    }

    IEnumerator<Wait> SprayBriefly()
    {
        var car = targetCar.AliveOrNull();
        if (car is not null) Transform.RotateTo(GetRotationTo(car), seconds: .2f);
        yield return SetArmHeight(car is { IsTall: true } ? .9f : .7f, seconds: .2f);
        SetHoseActive(true);
        yield return armDelay;
        // If the player has started to drag the attendant in the meantime, the water stays on.
        if (isDragged) yield break;
        SetHoseActive(false);
        yield return SetArmHeight(RestingArmLift, seconds: .1f);
        yield return Wait.Seconds(.8f);
        if (!isDragged && IsIdle()) TurnToCamera();
    }

    Coroutine SetArmHeight(float value, float seconds)
    {
        float startValue = animator.GetFloat(armLiftId);
        return Over(seconds, progress => animator.SetFloat(armLiftId, float.Lerp(startValue, value, Easing.Quadratic.InOut(progress))));
    }

    IEnumerator<Wait> ReturnHome()
    {
        yield return returnHomeDelay;
        bool isAtHome = Vector3.Distance(Transform.Position, homeSpot) <= 1;
        if (isAtHome) yield break;
        ResetNeckRotations();
        WalkTo(homeSpot, TurnToCamera);
    }
}
