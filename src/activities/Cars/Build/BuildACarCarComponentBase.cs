namespace Mobbi.Cars;

/// <summary>
/// Base of the car that the player builds: a chassis with four wheels. It stands on the building spot, and drives off once it has a top.
/// </summary>
public sealed class BuildACarCarComponentBase : BuildACarCarComponent
{
    /// <summary>Maximum height above the floor at which the car's wheels turn, in units.</summary>
    const float drivingHeight = .25f;

    public ComponentType_Base componentTypeBase = null!;

    /// <summary>Dust behind the car. Only active while the car drives off.</summary>
    public SceneObject dustParticleGroup = null!;

    /// <summary>Height of the building spot, in world space.</summary>
    float floorLevel;

    /// <summary>Whether the car is driving off.</summary>
    public bool IsExiting { get; private set; }

    /// <summary>Peg on the car base that the top of the car attaches to.</summary>
    public BaseSnapPeg SnapPeg => componentTypeBase.Peg;

    SpinningWheels Wheels => componentTypeBase.Spinning;

    protected override bool CanBeDragged => base.CanBeDragged && !IsExiting;

    public override void TapSpawn()
    {
        base.TapSpawn();
        Controller.CustomerCheer();
    }

    public override void ExitScene(float dragVelocity)
    {
        if (!IsActive || IsExiting) return;
        IsExiting = true;
        Wheels.IsEnabled = true;
        dustParticleGroup.IsActive = true;
        base.ExitScene(dragVelocity);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        dustParticleGroup.IsActive = false;
    }

    protected override void JoinCar()
    {
        CarSelector.ClearPlayerDefinedCar();
        buildTargetPosition = Controller.carBuildingPosition;
        floorLevel = buildTargetPosition.Position.Y;
        draggableItem.DraggingPlane = DragPlane.CreateThrough(buildTargetPosition.Position);
        Controller.SetActiveBaseCarComponent(this);
    }

    protected override void HandleDragUpdate(Vector3 position, Quaternion rotation, PointerEvent pointer)
    {
        bool isOnFloor = IsNearFloor(position) || Controller.IsBuildComplete;
        Wheels.IsEnabled = isOnFloor;
        if (isOnFloor) position.Y = floorLevel;
        base.HandleDragUpdate(position, rotation, pointer);
    }

    protected override IEnumerator<Wait> GoToPosition(Transform target)
    {
        bool isOnFloor = IsNearFloor(Transform.Position);
        Wheels.IsEnabled = isOnFloor;
        if (!isOnFloor) return base.GoToPosition(target);
        Transform.Position = Transform.Position with { Y = floorLevel };
        return Fly(target, height: 0);
    }

    bool IsNearFloor(Vector3 position) => position.Y < floorLevel + drivingHeight;
}
