namespace Mobbi.WorldAnimals;

/// <summary>The squirrel behind a door.</summary>
public sealed class SquirrelMatchingGame : MatchingGameProp;
