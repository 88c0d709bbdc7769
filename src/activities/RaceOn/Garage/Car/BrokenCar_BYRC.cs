namespace Mobbi.RacingCars;

/// <summary>
/// Component for the player's car when it comes back broken from a race. The car rotates with the turntable, and a tap makes the spanner
/// fly to it.
/// </summary>
public sealed class BrokenCar_BYRC : TableHandle_BYRC
{
    /// <summary>Broken car bodies, one for each body type.</summary>
    public List<BrokenCarBody> bodies = [];

    /// <summary>Broken sets of wheels, one for each wheel type.</summary>
    public List<BrokenCarWheels> wheels = [];

    /// <summary>Shows the broken versions of a car's body and wheels.</summary>
    public void ShowCustomCar(CarSelector.BodyType bodyType, CarSelector.WheelType wheelType)
    {
        foreach (var body in bodies) body.Object.IsActive = body.BodyType == bodyType;
        foreach (var set in wheels) set.Object.IsActive = set.WheelType == wheelType;
    }
}
