namespace Mobbi.FamilyCamping.Tests;

public sealed class FamilyCampingTrials() : Trials(FamilyCampingSet.Register);
