namespace Mobbi;

/// <summary>Brick of a puzzle with several solutions. Activities recognise it by its class.</summary>
public class MultiSolutionFreeBuildKiroBrick : FreeBuildKiroBrick;
