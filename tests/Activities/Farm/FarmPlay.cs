using Mobbi;
using Mobbi.Farm;

namespace Toybox.Activities.Tests;

/// <summary>Opens a place of the farm, and touches one of several things that share a name.</summary>
static class FarmPlay
{
    public static Play Open(string place)
    {
        FarmSet.Register();
        return Play.Open(PlaySet.WayTo($"Farm/{place}")).Run(1);
    }

    public static Play Tap(this Play play, Component thing) => play.Tap(play.SpotOn(thing));

    public static Vector2 SpotOn(this Play play, Component thing)
    {
        string name = thing.Object.Name;
        var spot = play.SpotOn(thing.Object.Name = "This one");
        thing.Object.Name = name;
        return spot;
    }
}
