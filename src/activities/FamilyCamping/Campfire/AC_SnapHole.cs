namespace Mobbi.FamilyCamping;

/// <summary>Snap hole of a figure at the campfire, with which the figure attaches to pegs.</summary>
public sealed class AC_SnapHole : BaseSnapHole
{
    public AC_SnapPeg? SnappedPeg => AttachedPeg as AC_SnapPeg;
}
