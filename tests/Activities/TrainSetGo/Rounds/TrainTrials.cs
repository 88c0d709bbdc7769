using Mobbi.TrainSetGo;

namespace Toybox.Activities.Tests;

public sealed class TrainTrials() : Trials(TrainSetGoSet.Register);
