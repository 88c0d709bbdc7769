namespace Mobbi.WorldAnimals;

/// <summary>Component for an ordinary fish, the fisherman's most frequent catch.</summary>
public sealed class Fish : Catch;
