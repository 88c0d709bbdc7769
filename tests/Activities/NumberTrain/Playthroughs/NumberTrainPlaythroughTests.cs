using Mobbi.NumberTrain;

namespace Toybox.Activities.Tests;

public sealed class NumberTrainPlaythroughTests() : PlaythroughTests(NumberTrainSet.Register);
