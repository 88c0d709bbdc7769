namespace Mobbi.RacingCars;

/// <summary>Component for the chassis of a racing car with its four wheels. Determines the positions of the body and the driver.</summary>
public sealed class CarComponentWheels : CarComponent
{
    public CarSelector.WheelType wheelType;

    /// <summary>Position of the body.</summary>
    public Transform wheelTopPosition = null!;

    /// <summary>Position of the driver.</summary>
    public Transform wheelHeadPosition = null!;
}
