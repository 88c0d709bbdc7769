namespace Mobbi.RacingCars;

/// <summary>The child's car as it comes back from a race. It turns with the table, and a tap calls for the wrench.</summary>
public sealed class BrokenCar_BYRC : TableHandle_BYRC
{
    /// <summary>One of each type.</summary>
    public List<BrokenCarBody> bodies = [];

    /// <inheritdoc cref="bodies"/>
    public List<BrokenCarWheels> wheels = [];

    public void ShowCustomCar(CarSelector.BodyType bodyType, CarSelector.WheelType wheelType)
    {
        foreach (var body in bodies) body.Object.IsActive = body.BodyType == bodyType;
        foreach (var set in wheels) set.Object.IsActive = set.WheelType == wheelType;
    }
}
