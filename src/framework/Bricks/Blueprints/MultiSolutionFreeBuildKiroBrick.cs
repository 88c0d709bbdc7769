namespace Mobbi;

/// <summary>Marker class for bricks of a puzzle with several solutions. Adds no behaviour, but activities check for this type.</summary>
public class MultiSolutionFreeBuildKiroBrick : FreeBuildKiroBrick;
