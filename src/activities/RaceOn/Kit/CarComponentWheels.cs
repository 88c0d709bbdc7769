namespace Mobbi.RacingCars;

/// <summary>A chassis with four wheels. It says where the body and the driver go.</summary>
public sealed class CarComponentWheels : CarComponent
{
    public CarSelector.WheelType wheelType;

    public Transform wheelTopPosition = null!, wheelHeadPosition = null!;

    public CarSelector.WheelType WheelType => wheelType;

    /// <summary>Where the body sits.</summary>
    public Transform WheelTopPosition => wheelTopPosition;

    /// <summary>Where the driver sits.</summary>
    public Transform WheelHeadPosition => wheelHeadPosition;
}
