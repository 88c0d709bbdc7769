namespace Mobbi.WorldAnimals;

/// <summary>Component for an elephant in a matching game.</summary>
public sealed class Elefant : MatchingGameProp;
