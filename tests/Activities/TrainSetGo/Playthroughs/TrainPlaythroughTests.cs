using Mobbi.TrainSetGo;

namespace Toybox.Activities.Tests;

public sealed class TrainPlaythroughTests() : PlaythroughTests(TrainSetGoSet.Register);
