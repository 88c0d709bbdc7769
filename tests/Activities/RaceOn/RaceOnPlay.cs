using Mobbi.RaceOn;

namespace Mobbi.RacingCars.Tests;

/// <summary>Opens the play set at one of its places, and waits until the child is there.</summary>
static class RaceOnPlay
{
    public static Play Open(string place)
    {
        RaceOnSet.Register();
        return Play.Open(PlaySet.WayTo($"RaceOn/{place}")).RunUntil(static () => Visit.Current is { HasArrived: true });
    }

    /// <summary>To a neighbour by its arrow.</summary>
    public static Play GoTo(this Play play, string arrow, string place) =>
        play.Tap(arrow).RunUntil(() => Visit.Current is { HasArrived: true } visit && visit.Object.Scene.Name == $"RaceOn/{place}");
}
