namespace Mobbi.WorldAnimals;

/// <summary>Component for a turtle in a matching game.</summary>
public sealed class Turtle : MatchingGameProp;
