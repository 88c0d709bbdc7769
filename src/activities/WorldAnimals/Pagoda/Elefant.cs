namespace Mobbi.WorldAnimals;

/// <summary>Elephant in the matching game.</summary>
public sealed class Elefant : MatchingGameProp;
