namespace Mobbi;

/// <summary>A base with a second set of pegs.</summary>
public class FreeBuildAlternateSnapPegBasePlate : FreeBuildBasePlate
{
    public Transform[] alternatePegs = [];
}
