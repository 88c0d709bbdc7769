namespace Mobbi.FamilyCamping;

/// <summary>Peg at the campfire that serves as a seat for a character.</summary>
public sealed class AC_SitPeg : AC_SnapPeg
{
    public AC_SitPeg() => IsSitPegForHuman = true;
}
