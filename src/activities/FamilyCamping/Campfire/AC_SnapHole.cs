namespace Mobbi.FamilyCamping;

/// <summary>Snap hole with which a character at the campfire attaches to pegs.</summary>
public sealed class AC_SnapHole : BaseSnapHole
{
    public AC_SnapPeg? SnappedPeg => AttachedPeg as AC_SnapPeg;
}
