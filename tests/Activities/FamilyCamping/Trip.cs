namespace Mobbi.FamilyCamping.Tests;

/// <summary>Ways to and from the places.</summary>
static class Trip
{
    public static Play ArriveAt(string place)
    {
        FamilyCampingSet.Register();
        return Play.Open(PlaySet.WayTo($"FamilyCamping/{place}")).Run(2);
    }

    public static Play LeaveAndReturn(this Play play) => play.Tap("Left arrow").Run(3).Tap("Right arrow").Run(3);
}
