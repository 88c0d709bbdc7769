namespace Mobbi;

/// <summary>Brick with special pegs, the only ones to which a <see cref="FreeBuildAlternateSnapHoleBrick"/> can be attached.</summary>
public class FreeBuildAlternateSnapPegBrick : FreeBuildKiroBrick
{
    public Transform[] alternatePegs = [];
}
