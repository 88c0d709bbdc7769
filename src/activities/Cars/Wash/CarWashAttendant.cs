namespace Mobbi.Cars;

/// <summary>
/// Car wash attendant with a hose. While dragged in mid-air, he faces the car and sprays it. When tapped, he sprays briefly. After a drag,
/// he walks back to his place.
/// </summary>
public sealed class CarWashAttendant : Human, ICarWashSplashable
{
    static readonly int happyId = Animator.Hash("Happy");
    static readonly int shakeOfWaterId = Animator.Hash("Shake");

    static readonly Wait armDelay = Wait.Seconds(.25f);
    static readonly Wait returnHomeDelay = Wait.Seconds(4);

    /// <summary>Opening of the hose's nozzle, where the water comes out.</summary>
    public Transform waterStartPosition = null!;

    public WaterStream hoseWater = null!;

    /// <summary>Z coordinate of the plane in which the attendant is dragged.</summary>
    public float zDrag;

    public CarWashController controller = null!;

    /// <summary>Car in the washing bay for the attendant to spray, or null if there is none.</summary>
    CarWashCar? targetCar;

    readonly HoseAim aim;
    Vector3 homeSpot;
    Coroutine? returning;
    bool canDrag;

    public CarWashAttendant() => aim = new(this);

    public override bool CanBeDragged => canDrag;

    public override bool CanLookAround() => !(isInAir && isDragged) && base.CanLookAround();

    /// <summary>
    /// Sets the car for the attendant to spray, and makes him wave at it. He cannot be dragged until the first car has arrived.
    /// </summary>
    /// <param name="car">Car in the washing bay, or null if there is none.</param>
    public void SetTargetCar(CarWashCar? car)
    {
        targetCar = car;
        if (car is null) return;
        WaveAt(car.Transform);
        canDrag = true;
    }

    /// <summary>Makes the attendant cheer. He cannot be dragged again until the next car arrives.</summary>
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

    /// <summary>Makes the attendant spray briefly, to prompt an idle player.</summary>
    public void HandleTimeOut() => SprayIfIdle();

    /// <summary>Turns the attendant's hose and its sound on or off.</summary>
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
        aim.Rest();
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
        if (car is not null) rotation = Quaternion.Slerp(Transform.Rotation, aim.GetRotationTo(car), MathF.Min(TurnSpeed * Time.Delta, 1));
        base.HandleOnDragUpdate(position, rotation, pointer);
        if (car is not null) aim.PointAt(car);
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

    IEnumerator<Wait> SprayBriefly()
    {
        var car = targetCar.AliveOrNull();
        if (car is not null) Transform.RotateTo(aim.GetRotationTo(car), seconds: .2f);
        yield return aim.SetArmHeight(car is { IsTall: true } ? .9f : .7f, seconds: .2f);
        SetHoseActive(true);
        yield return armDelay;
        // If the player has started to drag the attendant in the meantime, the water stays on.
        if (isDragged) yield break;
        SetHoseActive(false);
        yield return aim.SetArmHeight(HoseAim.RestingArmLift, seconds: .1f);
        yield return Wait.Seconds(.8f);
        if (!isDragged && IsIdle()) TurnToCamera();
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
