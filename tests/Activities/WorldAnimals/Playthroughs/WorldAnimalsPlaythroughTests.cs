using Mobbi.WorldAnimals;

namespace Toybox.Activities.Tests;

public sealed class WorldAnimalsPlaythroughTests() : PlaythroughTests(WorldAnimalsSet.Register);
