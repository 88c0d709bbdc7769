namespace Toybox.Activities.Tests;

/// <summary>Each place is a scene of its own, and the door to the other one closes it as the home button does.</summary>
sealed class DoorTour(string place) : RowTour(place)
{
    public override bool IsWayOut(SceneObject thing) => thing.Name == "Door" || base.IsWayOut(thing);
}
