namespace Mobbi.AirplaneAdventures.Tests;

public sealed class AirplanePlaythroughTests() : PlaythroughTests(AirplaneAdventuresSet.Register);
