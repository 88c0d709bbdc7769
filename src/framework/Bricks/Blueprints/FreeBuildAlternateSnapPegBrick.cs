namespace Mobbi;

/// <summary>
/// Brick with alternate pegs: a separate set of pegs, on which only a <see cref="FreeBuildAlternateSnapHoleBrick"/> fits.
/// </summary>
public class FreeBuildAlternateSnapPegBrick : FreeBuildKiroBrick
{
    public Transform[] alternatePegs = [];
}
