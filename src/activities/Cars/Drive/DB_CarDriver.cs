namespace Mobbi.Cars;

/// <summary>One of those who may sit at the wheel.</summary>
public sealed class DB_CarDriver : C_Human
{
    public CarSelector.DriverType type;
}
