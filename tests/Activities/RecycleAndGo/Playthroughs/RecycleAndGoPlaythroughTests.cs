namespace Mobbi.RecycleAndGo.Tests;

public sealed class RecycleAndGoPlaythroughTests() : PlaythroughTests(RecycleAndGoSet.Register);
