namespace Mobbi.WorldAnimals;

/// <summary>The fish that the lake is known for.</summary>
public sealed class Fish : Catch;
