namespace Mobbi.AmusementPark.Tests;

public sealed class AmusementParkTrials() : Trials(AmusementParkSet.Register);
