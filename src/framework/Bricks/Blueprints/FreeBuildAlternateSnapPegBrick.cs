namespace Mobbi;

/// <summary>Brick with a second set of pegs, on which only bricks with alternate holes fit.</summary>
public class FreeBuildAlternateSnapPegBrick : FreeBuildKiroBrick
{
    public Transform[] alternatePegs = [];
}
