namespace Mobbi.Farm.Tests;

/// <summary>Extension methods for tests that open scenes of the farm, and tap objects whose names are not unique.</summary>
static class FarmPlay
{
    public static PlaySession Open(string place)
    {
        FarmSet.Register();
        return PlaySession.Open(PlaySet.PrepareEntryScene($"Farm/{place}")).Wait(1);
    }

    public static PlaySession Tap(this PlaySession play, Component component) => play.Tap(play.TouchPointOf(component));

    public static Vector2 TouchPointOf(this PlaySession play, Component component)
    {
        string name = component.Object.Name;
        var position = play.GetTouchPoint(component.Object.Name = "This one");
        component.Object.Name = name;
        return position;
    }
}
