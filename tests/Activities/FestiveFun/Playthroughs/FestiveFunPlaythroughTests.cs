namespace Mobbi.FestiveFun.Tests;

public sealed class FestiveFunPlaythroughTests() : PlaythroughTests(FestiveFunSet.Register);
