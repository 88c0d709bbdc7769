namespace Mobbi;

/// <summary>Base plate with special pegs in addition to its ordinary ones.</summary>
public class FreeBuildAlternateSnapPegBasePlate : FreeBuildBasePlate
{
    public Transform[] alternatePegs = [];
}
