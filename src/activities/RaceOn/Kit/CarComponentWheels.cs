namespace Mobbi.RacingCars;

/// <summary>Chassis of a racing car with its four wheels. Determines the positions of the body and driver.</summary>
public sealed class CarComponentWheels : CarComponent
{
    public CarSelector.WheelType wheelType;

    /// <summary>Position of the car body on the chassis.</summary>
    public Transform wheelTopPosition = null!;

    /// <summary>Position of the driver on the chassis.</summary>
    public Transform wheelHeadPosition = null!;
}
