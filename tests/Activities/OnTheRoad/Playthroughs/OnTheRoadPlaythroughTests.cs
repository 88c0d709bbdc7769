namespace Mobbi.OnTheRoad.Tests;

public sealed class OnTheRoadPlaythroughTests() : PlaythroughTests(OnTheRoadSet.Register);
