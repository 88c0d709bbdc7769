namespace Mobbi.WorldAnimals;

/// <summary>Component for a squirrel in a matching game.</summary>
public sealed class SquirrelMatchingGame : MatchingGameProp;
