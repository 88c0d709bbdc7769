namespace Mobbi.NumberTrain.Tests;

public sealed class NumberTrainPlaythroughTests() : PlaythroughTests(NumberTrainSet.Register);
