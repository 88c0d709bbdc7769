namespace Mobbi.PlayHouse.Tests;

public sealed class PlayHouseTrials() : Trials(PlayHouseSet.Register);
