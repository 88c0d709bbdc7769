namespace Mobbi.FamilyCamping.Tests;

/// <summary>Scene navigator for tests of the ride to the camp, which the play time report for parents does not list.</summary>
sealed class RideNavigator(string place) : SubSceneNavigator(place)
{
    public override bool IsListedInReport => false;
}
