namespace Mobbi.UnderTheSea.Tests;

public sealed class UnderTheSeaPlaythroughTests() : PlaythroughTests(UnderTheSeaSet.Register);
