namespace Mobbi.AmusementPark.Tests;

public sealed class AmusementParkPlaythroughTests() : PlaythroughTests(AmusementParkSet.Register);
