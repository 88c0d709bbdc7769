using static Mobbi.OnTheRoad.TripRoad;

namespace Mobbi.OnTheRoad;

/// <summary>Builder for the cars on the road: three for the player, each with its own family, and three for the other traffic.</summary>
sealed class TripCars(SubScene scene, RoadtripSceneController trip)
{
    /// <summary>Adds all cars to the road.</summary>
    public void Build()
    {
        AddNpcCars();
        AddFamilyCars();
    }

    void AddNpcCars() => trip.npcs =
    [
        AddNpcCar(Toy.Taxi(), Characters.Otto),
        AddNpcCar(Toy.Car(Palette.Ocean), Characters.Noor),
        AddNpcCar(Toy.CamperVan(), Characters.Tom),
    ];

    RoadNpcCar AddNpcCar(Toy design, Appearance driver)
    {
        var root = scene.Add(design.Name, new(0, 0, NearLaneZ));
        var toy = scene.Add(design, yaw: 90, parent: root.Transform);
        root.Add<PhysicsBody>().IsDynamic = false;
        foreach (var collider in toy.GetAllInChildren<Collider>()) collider.IsTrigger = true;
        // The collider is narrower than the car, so that the family can pass in the other lane.
        foreach (var box in toy.GetAllInChildren<BoxCollider>()) box.Size *= new Vector3(.7f, 1, 1);
        if (toy.AddAttachPoints().FirstOrDefault() is { } seat) AddDriver(seat, driver);
        var car = root.Add<RoadNpcCar>();
        car.activeSceneCheckObject = trip;
        car.direction = ScreenCrosser2022.CameoDirection.LeftToRight;
        car.rightFacingRotation = default;
        car.timeToCrossScreen = 5;
        car.tapClips = [Sound.GetClip(SFX.or_car_horn_02)];
        car.oneShotAudio = root.Add<SoundSource>();
        root.Add<RoadObstacle>().causesStop = true;
        return car;
    }

    /// <summary>Adds the driver of another car, who ignores touches.</summary>
    void AddDriver(AttachPoint seat, Appearance appearance)
    {
        // The driver faces forwards, but is turned slightly towards the camera.
        seat.Transform.Rotate(y: 74);
        using var _ = scene.WithParent(seat.Transform);
        var driver = scene.AddFigure<RoadFig>(appearance, yaw: 0);
        driver.Object.DisableColliders();
        seat.attachedItem = driver;
    }

    void AddFamilyCars() => trip.cars =
    [
        AddFamilyCar(RoadCars.Red, Characters.Amara, Characters.Leo),
        AddFamilyCar(RoadCars.Yellow, Characters.Grandfather, Characters.Mei),
        AddFamilyCar(RoadCars.Mint, Characters.Ravi, Characters.Zuri),
    ];

    /// <summary>Adds a car with its family.</summary>
    /// <param name="family">Appearances of the family members, starting with the driver.</param>
    RoadCar AddFamilyCar(Toy design, params ReadOnlySpan<Appearance> family)
    {
        var root = scene.Add(design.Name, new(-9, 0, FarLaneZ));
        var toy = scene.Add(design, yaw: 90, parent: root.Transform);
        root.Add<PhysicsBody>().IsDynamic = false;
        var car = root.Add<RoadCar>();
        car.animator = toy.Require<Animator>();
        car.wheels = toy.AddSpinningWheels(root);
        car.wheels.vehicleForwardOrientation = -Vector3.UnitX;
        car.seats = toy.AddAttachPoints();
        foreach (var seat in car.seats) seat.Transform.Rotate(y: 34);
        car.startingPoint = scene.AddMarker("Car entry point", new(-9, 0, FarLaneZ), yaw: 0);
        car.drivingPoint = scene.AddMarker("Driving position", new(-1.3f, 0, FarLaneZ), yaw: 0);
        car.gearSpeeds = [1, 1.5f, 2, 2.5f, 3];
        car.peers = trip.npcs;
        foreach (var appearance in family) car.owners.Add(AddTraveller(appearance));
        foreach (var traveller in car.owners)
        {
            var others = car.owners.Where(other => other != traveller);
            traveller.Require<SteeredAiAgent>().AddObstacles(others.Select(static other => other.Require<AgentObstacle>()));
        }
        return car;
    }

    RoadFig AddTraveller(Appearance appearance)
    {
        // Allows the figure to snap onto the seats from any height, because the seats are low.
        var traveller = scene.AddFigure<RoadFig>(appearance, configure: static traveller => traveller.dragHengHeight = 0);
        traveller.Require<Animator>().Controller = RoadAnimators.Traveller;
        traveller.Object.AddSteering();
        return traveller;
    }
}
