namespace Mobbi.PlayHouse.Tests;

public sealed class PlayHousePlaythroughTests() : PlaythroughTests(PlayHouseSet.Register);
