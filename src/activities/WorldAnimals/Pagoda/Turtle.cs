namespace Mobbi.WorldAnimals;

/// <summary>Turtle in the pairs game.</summary>
public sealed class Turtle : MatchingGameProp;
