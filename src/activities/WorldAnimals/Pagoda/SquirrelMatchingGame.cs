namespace Mobbi.WorldAnimals;

/// <summary>Squirrel in the matching game.</summary>
public sealed class SquirrelMatchingGame : MatchingGameProp;
