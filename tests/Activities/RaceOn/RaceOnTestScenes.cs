using Mobbi.RaceOn;

namespace Mobbi.RacingCars.Tests;

/// <summary>Extension methods for tests that open scenes of the race play set, and wait until the transition has ended.</summary>
static class RaceOnTestScenes
{
    public static PlaySession Open(string place)
    {
        RaceOnSet.Register();
        return PlaySession.Open(PlaySet.PrepareEntryScene($"RaceOn/{place}"))
            .WaitUntil(static () => SubSceneSession.Current is { HasArrived: true });
    }

    /// <summary>Taps an arrow button, and waits until the neighbouring scene is open.</summary>
    public static PlaySession GoTo(this PlaySession play, string arrow, string place) => play.Tap(arrow)
        .WaitUntil(() => SubSceneSession.Current is { HasArrived: true } session && session.Object.Scene.Name == $"RaceOn/{place}");
}
