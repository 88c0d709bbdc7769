namespace Mobbi.Cars;

/// <summary>The play set of cars: building, steering, washing and driving them.</summary>
public static class CarsSet
{
    public static void Register()
    {
        PlaySet.Register("Cars", static () => new CarsScene());
    }
}
