namespace Mobbi.WorldAnimals;

/// <summary>Turtle of the pairs game.</summary>
public sealed class Turtle : MatchingGameProp;
