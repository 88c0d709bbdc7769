namespace Mobbi.Farm.Tests;

public sealed class FarmPlaythroughTests() : PlaythroughTests(FarmSet.Register);
