namespace Mobbi.SoundsOfSummer;

/// <summary>The same for a propeller, which faces the viewer.</summary>
public sealed class PropellerSpinner_RCKT : FlowerSpin_SUNS
{
    public PropellerSpinner_RCKT() => (axis, sound) = (Vector3.UnitZ, SFX.sosu_bridge_spin_simple);
}
