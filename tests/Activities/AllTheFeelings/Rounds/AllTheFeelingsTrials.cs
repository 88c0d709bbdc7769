using Mobbi.AllTheFeelings;

namespace Mobbi.FeelingGood.Tests;

public sealed class AllTheFeelingsTrials() : Trials(AllTheFeelingsSet.Register);
