namespace Mobbi.SpaceExplorers.Tests;

public sealed class SpaceExplorersPlaythroughTests() : PlaythroughTests(SpaceExplorersSet.Register);
