namespace Mobbi.WorldAnimals;

/// <summary>Squirrel of the pairs game.</summary>
public sealed class SquirrelMatchingGame : MatchingGameProp;
