namespace Mobbi.FamilyCamping.Tests;

/// <summary>Scene navigator for tests of the ride to the camp, whose play time is not reported to parents.</summary>
sealed class RideNavigator(string place) : SubSceneNavigator(place)
{
    public override bool IsListedInReport => false;
}
