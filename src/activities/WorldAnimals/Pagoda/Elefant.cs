namespace Mobbi.WorldAnimals;

/// <summary>Elephant in the pairs game.</summary>
public sealed class Elefant : MatchingGameProp;
