namespace Mobbi.WorldAnimals;

/// <summary>Component for a squirrel in the pairs game.</summary>
public sealed class SquirrelMatchingGame : MatchingGameProp;
