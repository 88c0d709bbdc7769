namespace Mobbi.FamilyCamping;

/// <summary>Peg at the campfire on which a figure sits.</summary>
public sealed class AC_SitPeg : AC_SnapPeg
{
    public AC_SitPeg() => IsSitPegForHuman = true;
}
