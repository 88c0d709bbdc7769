namespace Mobbi.WorldAnimals;

/// <summary>Component for an ordinary fish, the most frequent catch.</summary>
public sealed class Fish : Catch;
