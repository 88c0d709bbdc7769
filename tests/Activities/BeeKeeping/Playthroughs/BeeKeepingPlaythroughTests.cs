namespace Mobbi.BeeKeeping.Tests;

public sealed class BeeKeepingPlaythroughTests() : PlaythroughTests(BeeKeepingSet.Register);
