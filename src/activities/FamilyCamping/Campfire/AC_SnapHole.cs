namespace Mobbi.FamilyCamping;

/// <summary>The part of a figure that is attached to pegs.</summary>
public sealed class AC_SnapHole : BaseSnapHole
{
    public AC_SnapPeg? SnappedPeg => AttachedPeg as AC_SnapPeg;
}
