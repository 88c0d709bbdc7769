using Mobbi.NumberTrain;

namespace Toybox.Activities.Tests;

public sealed class NumberTrainTrials() : Trials(NumberTrainSet.Register);
