namespace Mobbi.SpaceExplorers.Tests;

public sealed class SpaceExplorersTrials() : Trials(SpaceExplorersSet.Register);
