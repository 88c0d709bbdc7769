namespace Mobbi.RecycleAndGo.Tests;

public sealed class RecycleAndGoTrials() : Trials(RecycleAndGoSet.Register);
