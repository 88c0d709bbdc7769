namespace Mobbi.WorldAnimals;

/// <summary>Component for a turtle in the pairs game.</summary>
public sealed class Turtle : MatchingGameProp;
