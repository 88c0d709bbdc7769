namespace Mobbi.RacingCars;

/// <summary>
/// Component for the player's car when it comes back broken from a race. It rotates with the turntable, and a tap calls the wrench.
/// </summary>
public sealed class BrokenCar_BYRC : TableHandle_BYRC
{
    /// <summary>Broken bodies, one for each type.</summary>
    public List<BrokenCarBody> bodies = [];

    /// <summary>Broken sets of wheels, one for each type.</summary>
    public List<BrokenCarWheels> wheels = [];

    /// <summary>Shows the broken version of a car with the given parts.</summary>
    public void ShowCustomCar(CarSelector.BodyType bodyType, CarSelector.WheelType wheelType)
    {
        foreach (var body in bodies) body.Object.IsActive = body.BodyType == bodyType;
        foreach (var set in wheels) set.Object.IsActive = set.WheelType == wheelType;
    }
}
