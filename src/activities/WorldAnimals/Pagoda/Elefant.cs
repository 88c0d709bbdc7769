namespace Mobbi.WorldAnimals;

/// <summary>Component for an elephant in the pairs game.</summary>
public sealed class Elefant : MatchingGameProp;
