using Mobbi.RaceOn;

namespace Mobbi.RacingCars.Tests;

/// <summary>Opens the play set at one of its places, and waits until the child is there.</summary>
static class RaceOnPlay
{
    public static PlaySession Open(string place)
    {
        RaceOnSet.Register();
        return PlaySession.Open(PlaySet.EntrySceneFor($"RaceOn/{place}"))
            .RunUntil(static () => SubSceneSession.Current is { HasArrived: true });
    }

    /// <summary>To a neighbour by its arrow.</summary>
    public static PlaySession GoTo(this PlaySession play, string arrow, string place) =>
        play.Tap(arrow)
            .RunUntil(() => SubSceneSession.Current is { HasArrived: true } visit && visit.Object.Scene.Name == $"RaceOn/{place}");
}
