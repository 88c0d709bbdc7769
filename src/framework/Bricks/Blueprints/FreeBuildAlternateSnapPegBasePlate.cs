namespace Mobbi;

/// <summary>Base plate with a second set of pegs, on which only bricks with alternate holes fit.</summary>
public class FreeBuildAlternateSnapPegBasePlate : FreeBuildBasePlate
{
    public Transform[] alternatePegs = [];
}
