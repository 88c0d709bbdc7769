namespace Mobbi.RacingCars;

/// <summary>A chassis with four wheels. It says where the body and the driver go.</summary>
public sealed class CarComponentWheels : CarComponent
{
    public CarSelector.WheelType wheelType;

    /// <summary>Where the body and the driver sit.⧉2</summary>
    public Transform wheelTopPosition = null!;
    public Transform wheelHeadPosition = null!;
}
