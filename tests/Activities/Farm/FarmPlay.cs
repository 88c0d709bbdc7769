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

    public static PlaySession Tap(this PlaySession play, Component thing) => play.Tap(play.SpotOn(thing));

    public static Vector2 SpotOn(this PlaySession play, Component thing)
    {
        string name = thing.Object.Name;
        var spot = play.TouchPointOf(thing.Object.Name = "This one");
        thing.Object.Name = name;
        return spot;
    }
}
