namespace Mobbi.FamilyCamping;

/// <summary>Snap hole that attaches a figure at the campfire to pegs.</summary>
public sealed class AC_SnapHole : BaseSnapHole
{
    public AC_SnapPeg? SnappedPeg => AttachedPeg as AC_SnapPeg;
}
