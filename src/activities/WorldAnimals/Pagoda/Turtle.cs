namespace Mobbi.WorldAnimals;

/// <summary>Turtle in the matching game.</summary>
public sealed class Turtle : MatchingGameProp;
