namespace Mobbi.Cars;

/// <summary>A chassis. It stands on the building spot, takes a top, and in the end carries everything away.</summary>
public sealed class BuildACarCarComponentBase : BuildACarCarComponent
{
    /// <summary>Lower above its floor than this it stands on it.</summary>
    const float drivingHeight = .25f;

    public ComponentType_Base componentTypeBase = null!;

    /// <summary>Shown while it drives off.</summary>
    public SceneObject dustParticleGroup = null!;

    /// <summary>Height in the world below which it does not go.</summary>
    float floorLevel;

    public bool IsExiting { get; private set; }

    /// <summary>Takes the top.</summary>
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
        CarSelector.SetPlayerDefinedCar(CarSelector.DriverType.None, CarSelector.BaseType.None, CarSelector.TopType.None);
        dustParticleGroup.IsActive = false;
        buildTargetPosition = Controller.carBuildingPosition;
        floorLevel = buildTargetPosition.Position.Y;
        draggableItem.DraggingPlane = DragPlane.Through(buildTargetPosition.Position);
        Controller.SetActiveBaseCarComponent(this);
    }

    protected override void HandleDragUpdate(Vector3 position, Quaternion rotation, PointerEvent pointer)
    {
        Wheels.IsEnabled = position.Y < floorLevel + drivingHeight || Controller.IsBuildComplete;
        if (Wheels.IsEnabled) position.Y = floorLevel;
        base.HandleDragUpdate(position, rotation, pointer);
    }

    protected override IEnumerator<Wait> GoToPosition(Transform target)
    {
        Wheels.IsEnabled = Transform.Position.Y < floorLevel + drivingHeight;
        if (!Wheels.IsEnabled) return base.GoToPosition(target);
        Transform.Position = Transform.Position with { Y = floorLevel };
        return Fly(target, 0);
    }
}
