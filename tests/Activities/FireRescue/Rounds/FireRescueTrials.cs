namespace Mobbi.FireRescue.Tests;

public sealed class FireRescueTrials() : Trials(FireRescueSet.Register);
