namespace Mobbi;

/// <summary>Base plate with alternate pegs: a separate set of pegs, on which only special bricks fit.</summary>
public class FreeBuildAlternateSnapPegBasePlate : FreeBuildBasePlate
{
    public Transform[] alternatePegs = [];
}
