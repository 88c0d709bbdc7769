using Mobbi.RaceOn;

namespace Mobbi.RacingCars.Tests;

public sealed class RaceOnPlaythroughTests() : PlaythroughTests(RaceOnSet.Register);
