namespace Mobbi.ConstructionSite.Tests;

public sealed class ConstructionSitePlaythroughTests() : PlaythroughTests(ConstructionSiteSet.Register);
