namespace Mobbi.RacingCars;

/// <summary>Hop animations of the car in the garage. The body, the wheels and the driver hop independently.</summary>
sealed class CarHops(SceneController_BYRC garage)
{
    static readonly Hop bodyHop = new(Height: .4f, Seconds: .35f, Tilt: 6);
    static readonly Hop repairHop = bodyHop with { Height = .6f };
    static readonly Hop wheelsHop = bodyHop with { Height = .3f };

    static readonly Vector3 halfTurn = new(0, 180, 0);

    Coroutine? bodyHopping;
    Coroutine? wheelsHopping;
    Coroutine? driverHopping;

    CarComponentBuilder Car => garage.carComponentBuilder;

    /// <summary>Makes all parts of the car hop, with a higher hop than usual for the body.</summary>
    public void HopCar()
    {
        HopBody(repairHop);
        wheelsHop.StartInPlace(garage, ref wheelsHopping, Car.Wheels.Transform);
        HopDriver();
    }

    public void HopBody() => HopBody(bodyHop);

    public void HopDriver() => bodyHop.Start(garage, ref driverHopping, Car.Character.Transform,
        () => GetRestPosition(Car.Wheels.wheelHeadPosition), halfTurn);

    void HopBody(Hop hop) => hop.Start(garage, ref bodyHopping, Car.Body.Transform,
        () => GetRestPosition(Car.Wheels.wheelTopPosition), halfTurn);

    /// <summary>Returns the resting position of the body or driver, relative to the car, for when the wheels are on the ground.</summary>
    /// <param name="marker">Marker on the wheels for the body or driver.</param>
    Vector3 GetRestPosition(Transform marker) => marker.LocalPosition * (marker.Parent!.Scale / Car.Transform.Scale);
}
