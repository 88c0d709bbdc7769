using static Mobbi.Cars.CarSelector;

namespace Mobbi.Cars;

/// <summary>
/// Chooses the cars that come to the car wash. If possible, the driver and the top differ from those of the previous car.
/// </summary>
sealed class DirtyCarChooser
{
    const int MaxAttempts = 5;

    DriverType previousDriver;
    TopType previousCarTop;

    /// <summary>Returns the driver, the base and the top of the next car.</summary>
    /// <param name="playerDefined">Whether to choose the player's own car, even if it is the previous one.</param>
    public (DriverType Driver, BaseType Base, TopType Top) GetVehicleComponents(bool playerDefined)
    {
        if (playerDefined)
        {
            previousDriver = DriverType.None;
            previousCarTop = TopType.None;
        }
        var choice = Choose();
        for (int attempt = 1; attempt < MaxAttempts && IsRepeated(); attempt++) choice = Choose();
        previousDriver = choice.Driver;
        previousCarTop = choice.Top;
        return choice;

        bool IsRepeated() => choice.Driver == previousDriver || choice.Top == previousCarTop;

        (DriverType Driver, BaseType Base, TopType Top) Choose() => playerDefined ? GetPlayerDefinedCar() : GetRandomCar();
    }
}
