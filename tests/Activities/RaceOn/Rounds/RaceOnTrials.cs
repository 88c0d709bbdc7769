using Mobbi.RaceOn;

namespace Mobbi.RacingCars.Tests;

public sealed class RaceOnTrials() : Trials(RaceOnSet.Register);
