namespace Mobbi.MarketFair.Tests;

public sealed class MarketFairTrials() : Trials(MarketFairSet.Register);
