namespace Mobbi.WorldAnimals.Tests;

public sealed class WorldAnimalsPlaythroughTests() : PlaythroughTests(WorldAnimalsSet.Register);
