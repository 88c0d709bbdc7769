namespace Mobbi.FamilyCamping.Tests;

public sealed class FamilyCampingPlaythroughTests() : PlaythroughTests(FamilyCampingSet.Register);
