namespace Mobbi.HomeSweetHome;

/// <summary>Builds the electric car, with its seats, charging station and the driver's mug.</summary>
sealed class CarParts(SubScene scene, SceneController_ADAY home)
{
    public void Build()
    {
        scene.Add("Charger", new(5.5f, 0, .75f)).AddRenderer(CarModels.Charger).Transform.Sizing = Sizing.Toy;
        var car = AddCar();
        AddCoffeeMug(car);
        home.car.carChargingVFX = scene.AddBurst(ParticleEffect.Sparkles, new(3.6f, 2.2f, 0), car.Transform, scale: .8f);
    }

    SceneObject AddCar()
    {
        Vector3 parkingPosition = new(2.9f, 0, DayLayout.RoadZ);
        var car = scene.Add("Car", parkingPosition);
        car.Transform.Sizing = Sizing.Toy;
        car.AddPart("Body", CarModels.Car);
        car.WithBoxCollider(new(9.4f, 2, 2.9f), new(0, 1.1f, 0), isTrigger: true);
        home.car = car.Add<CarPathFollower_ADAY>(follower =>
        {
            follower.carInitialPosition = scene.AddMarker("Charging position", parkingPosition);
            follower.wheelRadius = CarModels.WheelRadius * scene.ToyScale;
            follower.wheels = [AddWheel(-3.1f, -1.5f), AddWheel(-3.1f, 1.5f), AddWheel(3.1f, -1.5f), AddWheel(3.1f, 1.5f)];
            follower.seats = [.. CarModels.SeatPositions.Select(AddCarSeat)];
        });
        car.Add<MobbiTouchInput>().isDraggable = false;
        return car;

        Transform AddWheel(float x, float z) => car.AddPart("Wheel", CarModels.Wheel, new(x, CarModels.WheelRadius, z)).Transform;

        AttachPoint AddCarSeat(float x) =>
            scene.AddAttachPoint<AttachPoint>("Seat", new(x, 1.32f, 0), yaw: 130, parent: car.Transform);
    }

    void AddCoffeeMug(SceneObject car)
    {
        var mugModel = scene.Add(Toy.Mug(Palette.Poppy), scale: 1.3f).DisableColliders();
        home.coffeeMug = mugModel.Add<BaseProp>(static mug => mug.returnToOrigin = false);
        home.carMugAttachPoint =
            scene.AddAttachPoint<AttachPoint>("Mug attach point", new(3.4f, 1.95f, -.6f), isSeat: false, parent: car.Transform);
    }
}
