namespace Mobbi.SoundsOfSummer.Tests;

public sealed class SoundsOfSummerPlaythroughTests() : PlaythroughTests(SoundsOfSummerSet.Register);
