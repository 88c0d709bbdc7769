using Mobbi.Farm;

namespace Toybox.Activities.Tests;

public sealed class FarmTrials() : Trials(FarmSet.Register);
