namespace Mobbi.WorldAnimals;

/// <summary>Elephant of the pairs game.</summary>
public sealed class Elefant : MatchingGameProp;
