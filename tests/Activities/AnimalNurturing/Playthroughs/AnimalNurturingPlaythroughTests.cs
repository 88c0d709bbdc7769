namespace Mobbi.AnimalNurturing.Tests;

public sealed class AnimalNurturingPlaythroughTests() : PlaythroughTests(AnimalNurturingSet.Register);
