namespace Mobbi.SoundsOfSummer;

/// <summary>Propeller that spins when tapped. Works like the flower, but faces the viewer.</summary>
public sealed class PropellerSpinner_RCKT : FlowerSpin_SUNS
{
    public PropellerSpinner_RCKT()
    {
        axis = Vector3.UnitZ;
        sound = SFX.sosu_bridge_spin_simple;
    }
}
