namespace Mobbi.FamilyCamping.Tests;

/// <summary>Scene navigator for tests of the ride to the camp. The ride is not listed in the play time report for parents.</summary>
sealed class RideNavigator(string place) : SubSceneNavigator(place)
{
    public override bool IsListedInReport => false;
}
