namespace Mobbi.FamilyCamping;

/// <summary>Part of a figure that attaches to pegs.</summary>
public sealed class AC_SnapHole : BaseSnapHole
{
    public AC_SnapPeg? SnappedPeg => AttachedPeg as AC_SnapPeg;
}
