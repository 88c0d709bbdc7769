namespace Mobbi.RescueAdventure.Tests;

public sealed class RescueAdventurePlaythroughTests() : PlaythroughTests(RescueAdventureSet.Register);
