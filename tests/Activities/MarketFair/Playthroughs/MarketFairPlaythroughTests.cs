namespace Mobbi.MarketFair.Tests;

public sealed class MarketFairPlaythroughTests() : PlaythroughTests(MarketFairSet.Register);
