namespace Mobbi.FeelingGood.Tests;

public sealed class AllTheFeelingsTrials() : Trials(AllTheFeelingsSet.Register);
