namespace Mobbi.Cars;

/// <summary>Driver of the player's car. There is one object for each type of driver, and only the chosen one is active.</summary>
public sealed class DB_CarDriver : C_Human
{
    public CarSelector.DriverType type;
}
