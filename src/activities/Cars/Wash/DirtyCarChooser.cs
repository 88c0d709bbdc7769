using static Mobbi.Cars.CarSelector;

namespace Mobbi.Cars;

/// <summary>Chooses the cars that come to the car wash, avoiding the previous driver and car top if possible.</summary>
sealed class DirtyCarChooser
{
    const int MaxAttempts = 5;

    DriverType previousDriver;
    TopType previousCarTop;

    /// <summary>Returns the driver, base and top of the next car.</summary>
    /// <param name="playerDefined">Whether to choose the player's own car, even if it was the previous one.</param>
    public (DriverType Driver, BaseType Base, TopType Top) GetVehicleComponents(bool playerDefined)
    {
        var choice = playerDefined ? GetPlayerDefinedCar() : ChooseRandomCar();
        previousDriver = choice.Driver;
        previousCarTop = choice.Top;
        return choice;
    }

    (DriverType Driver, BaseType Base, TopType Top) ChooseRandomCar()
    {
        var choice = GetRandomCar();
        for (int attempt = 1; attempt < MaxAttempts && IsRepeated(); attempt++) choice = GetRandomCar();
        return choice;

        bool IsRepeated() => choice.Driver == previousDriver || choice.Top == previousCarTop;
    }
}
