namespace Mobbi.RacingCars;

/// <summary>Builds the three cars that drive onto the stage of the award ceremony.</summary>
sealed class CeremonyCars(Scene scene, SceneController_TRPY ceremony)
{
    const int CarCount = 3;

    /// <summary>X coordinate where a car waits for the player to put it on the podium.</summary>
    const float ParkingX = 4.05f;

    /// <summary>Rotation of a car waiting for the player to put it on the podium, in degrees.</summary>
    const float ParkedYaw = 16;

    /// <summary>Z coordinate of the lane for cars driving onto the stage.</summary>
    const float DrivewayZ = -1.3f;

    public void AddCars()
    {
        var carParts = new CarPartLibrary(scene, isTouchable: false);
        ceremony.cars = new CarMovement_TRPY[CarCount];
        ceremony.trophyPoints = new AttachPoint[CarCount];
        for (int i = 0; i < CarCount; i++) AddCar(i, carParts);
    }

    void AddCar(int index, CarPartLibrary carParts)
    {
        var car = scene.Add($"Car {index + 1}", new(13.5f, 0, DrivewayZ), new(0, 90, 0));
        // The upper box is only as wide as the driver, so that it does not cover the characters behind the car.
        car.WithBoxCollider(new(1.75f, 1, 2.9f), new(0, .5f, 0)).WithBoxCollider(new(1.1f, .65f, 2), new(0, 1.32f, 0));
        var prop = car.Add<Car_TRPY>(component =>
        {
            component.draggingPlane = new(0, 0, -.6f);
            component.attachPoints = [.. ceremony.podiumPoints];
            component.shadow = car.AddChild("Shadow");
        });
        prop.shadow.IsActive = false;
        var builder = carParts.AddBuilder<CarComponentBuilder>(car.AddChild("Chassis"));
        ceremony.trophyPoints[index] = car.AddChild("Trophy attach point", new(0, 1.72f, CarDimensions.SeatOffset / 2)).Add<AttachPoint>();
        var parkingPlace = scene.Add($"Parking place {index + 1}", new(ParkingX, 0, DrivewayZ), new(0, ParkedYaw, 0)).Transform;
        ceremony.cars[index] = car.Add<CarMovement_TRPY>(movement =>
        {
            movement.carProp = prop;
            movement.carComponentBuilder = builder;
            movement.targetPosition = parkingPlace;
            movement.groundPoint = parkingPlace.Add<AttachPoint>();
        });
    }
}
