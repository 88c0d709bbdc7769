namespace Mobbi.FamilyCamping;

/// <summary>The place on a figure that comes to lie on a peg.</summary>
public sealed class AC_SnapHole : BaseSnapHole
{
    public AC_SnapPeg? SnappedPeg => AttachedPeg as AC_SnapPeg;
}
