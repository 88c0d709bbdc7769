namespace Mobbi.FamilyCamping;

/// <summary>Peg on which figures sit.</summary>
public sealed class AC_SitPeg : AC_SnapPeg
{
    public AC_SitPeg() => IsSitPegForHuman = true;
}
