namespace Mobbi.SummerAdventure.Tests;

public sealed class SummerAdventurePlaythroughTests() : PlaythroughTests(SummerAdventureSet.Register);
