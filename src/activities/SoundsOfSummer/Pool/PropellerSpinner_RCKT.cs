namespace Mobbi.SoundsOfSummer;

/// <summary>Viewer-facing propeller that spins when tapped.</summary>
public sealed class PropellerSpinner_RCKT : FlowerSpin_SUNS
{
    public PropellerSpinner_RCKT()
    {
        axis = Vector3.UnitZ;
        sound = SFX.sosu_bridge_spin_simple;
    }
}
