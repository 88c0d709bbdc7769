namespace Mobbi;

/// <summary>A brick of a puzzle that can be solved in several ways. Play sets and scenes tell it by its class.</summary>
public class MultiSolutionFreeBuildKiroBrick : FreeBuildKiroBrick;
