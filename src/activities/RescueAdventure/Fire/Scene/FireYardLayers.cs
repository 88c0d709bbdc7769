namespace Mobbi.RescueAdventure;

/// <summary>Physics layers of the fire station sub-scene, which determine what water can hit.</summary>
static class FireYardLayers
{
    /// <summary>Default physics layer, which water passes through.</summary>
    public const int Default = 0;

    public const int Fire = 20;
    public const int Fireman1 = 21;
    public const int Fireman2 = 22;
    public const int Dog = 23;
    public const int Wall = 24;

    /// <summary>
    /// Returns the layer mask for water from a nozzle. It excludes the holder's own layer, so that he does not hit himself.
    /// </summary>
    /// <param name="holderLayer">Physics layer of the character holding the nozzle.</param>
    public static uint GetWaterTargets(int holderLayer)
    {
        const uint All = 1u << Fire | 1u << Fireman1 | 1u << Fireman2 | 1u << Dog | 1u << Wall;
        return All & ~(1u << holderLayer);
    }
}
