namespace Mobbi.RacingCars;

/// <summary>
/// Component for the chassis of a racing car with its four wheels. The chassis determines the positions of the car's body and driver.
/// </summary>
public sealed class CarComponentWheels : CarComponent
{
    public CarSelector.WheelType wheelType;

    /// <summary>Position of the car body on the chassis.</summary>
    public Transform wheelTopPosition = null!;

    /// <summary>Position of the driver on the chassis.</summary>
    public Transform wheelHeadPosition = null!;
}
