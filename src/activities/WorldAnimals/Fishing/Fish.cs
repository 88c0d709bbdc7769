namespace Mobbi.WorldAnimals;

/// <summary>Ordinary fish, the fisherman's most frequent catch.</summary>
public sealed class Fish : Catch;
