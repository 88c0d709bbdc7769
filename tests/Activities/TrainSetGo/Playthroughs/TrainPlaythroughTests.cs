namespace Mobbi.TrainSetGo.Tests;

public sealed class TrainPlaythroughTests() : PlaythroughTests(TrainSetGoSet.Register);
