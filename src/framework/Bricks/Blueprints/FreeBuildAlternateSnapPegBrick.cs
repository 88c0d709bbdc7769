namespace Mobbi;

/// <summary>Brick with special pegs, the only ones that a <see cref="FreeBuildAlternateSnapHoleBrick"/> fits on.</summary>
public class FreeBuildAlternateSnapPegBrick : FreeBuildKiroBrick
{
    public Transform[] alternatePegs = [];
}
