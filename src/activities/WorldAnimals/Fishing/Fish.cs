namespace Mobbi.WorldAnimals;

/// <summary>Ordinary fish, the most frequent catch.</summary>
public sealed class Fish : Catch;
