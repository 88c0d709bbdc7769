using Mobbi.AlienWorlds;

namespace Mobbi.SpaceShuttle.Tests;

public sealed class AlienWorldsPlaythroughTests() : PlaythroughTests(AlienWorldsSet.Register);
