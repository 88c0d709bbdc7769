namespace Mobbi.FestiveFun.Tests;

public sealed class FestiveFunTrials() : Trials(FestiveFunSet.Register);
