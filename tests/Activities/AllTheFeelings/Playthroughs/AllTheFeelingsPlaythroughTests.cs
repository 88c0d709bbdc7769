using Mobbi.AllTheFeelings;

namespace Mobbi.FeelingGood.Tests;

public sealed class AllTheFeelingsPlaythroughTests() : PlaythroughTests(AllTheFeelingsSet.Register);
