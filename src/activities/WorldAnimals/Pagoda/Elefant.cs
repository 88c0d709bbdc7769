namespace Mobbi.WorldAnimals;

/// <summary>The elephant behind a door.</summary>
public sealed class Elefant : MatchingGameProp;
