namespace Mobbi;

/// <summary>Brick of a puzzle with several solutions. Has no behaviour of its own, but activities check for this class.</summary>
public class MultiSolutionFreeBuildKiroBrick : FreeBuildKiroBrick;
