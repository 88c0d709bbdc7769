namespace Mobbi.WorldAnimals;

/// <summary>Squirrel in the pairs game.</summary>
public sealed class SquirrelMatchingGame : MatchingGameProp;
