namespace Mobbi.BeeKeeping.Tests;

public sealed class BeeKeepingTrials() : Trials(BeeKeepingSet.Register);
