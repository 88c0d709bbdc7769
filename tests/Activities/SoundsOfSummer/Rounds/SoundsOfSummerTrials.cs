namespace Mobbi.SoundsOfSummer.Tests;

public sealed class SoundsOfSummerTrials() : Trials(SoundsOfSummerSet.Register);
