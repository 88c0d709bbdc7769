namespace Mobbi.FamilyCamping;

/// <summary>A spot on which a figure sits down.</summary>
public sealed class AC_SitPeg : AC_SnapPeg
{
    public AC_SitPeg() => IsSitPegForHuman = true;
}
