namespace Mobbi.OnTheRoad.Tests;

public sealed class OnTheRoadTrials() : Trials(OnTheRoadSet.Register);
