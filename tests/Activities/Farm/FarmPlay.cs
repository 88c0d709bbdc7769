using Mobbi;
using Mobbi.Farm;

namespace Toybox.Activities.Tests;

/// <summary>Opens a place of the farm, and touches one of several things that share a name.</summary>
static class FarmPlay
{
    public static PlaySession Open(string place)
    {
        FarmSet.Register();
        return PlaySession.Open(PlaySet.EntrySceneFor($"Farm/{place}")).Run(1);
    }

    public static PlaySession Tap(this PlaySession play, Component component) => play.Tap(play.TouchPointOf(component));

    public static Vector2 TouchPointOf(this PlaySession play, Component component)
    {
        string name = component.Object.Name;
        var position = play.TouchPointOf(component.Object.Name = "This one");
        component.Object.Name = name;
        return position;
    }
}
