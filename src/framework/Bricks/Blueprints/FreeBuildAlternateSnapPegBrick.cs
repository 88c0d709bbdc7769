namespace Mobbi;

/// <summary>Has a second set of pegs, which only bricks with alternate holes see.</summary>
public class FreeBuildAlternateSnapPegBrick : FreeBuildKiroBrick
{
    public Transform[] alternatePegs = [];
}
