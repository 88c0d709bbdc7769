namespace Mobbi.Cars;

/// <summary>All parts that cars are put together from.</summary>
public static class CarKit
{
    public static CarBase Base(CarSelector.BaseType type) => CarBases.All[type];

    public static CarTop Top(CarSelector.TopType type) => CarTops.All[type];
}
