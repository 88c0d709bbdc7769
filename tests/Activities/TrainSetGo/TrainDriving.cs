using Mobbi.TrainSetGo;

namespace Toybox.Activities.Tests;

/// <summary>
/// Extension methods for tests that move the complete train between the stations. Positions are relative to the middle of a track section,
/// in units.
/// </summary>
static class TrainDriving
{
    public static float GetEngineOffsetFrom(int section) => TrainRide.Train.Transform.Position.X - Railway.GetSectionCentreX(section);

    public static PlaySession StandAt(this PlaySession play, int section, float x)
    {
        x += Railway.GetSectionCentreX(section);
        TrainRide.Train.TeleportAndPark(TrainRide.Train.GetClosestDistanceOnTrack(new(x, 0, Railway.GetRailsZ(x))));
        TrainRide.Train.sSpeed = 0;
        return play.Wait(.1f);
    }

    /// <summary>
    /// Simulates random touches, and returns the lowest number of running coroutines afterwards. To make results comparable, the train then
    /// stands on a quiet meadow.
    /// </summary>
    public static int GetCoroutineCountAfter(this PlaySession play, TouchFuzzer fuzzer, float seconds)
    {
        const int Meadow = 1;
        Pointers.Simulator = fuzzer;
        play.Wait(seconds);
        Pointers.Simulator = null;
        World.SetFocus(false);
        World.SetFocus(true);
        play.Wait(8).StandAt(Meadow, 0).Wait(30);
        return Enumerable.Range(0, 40).Min(_ =>
        {
            play.Wait(.5f);
            return Coroutine.Count;
        });
    }

    /// <summary>Drives the train at top speed to a position, and stops it there immediately.</summary>
    /// <param name="section">Index of the track section.</param>
    /// <param name="x">Position relative to the middle of the section, in units.</param>
    public static PlaySession DriveTo(this PlaySession play, int section, float x)
    {
        int direction = MathF.Sign(x - GetEngineOffsetFrom(section));
        play.WaitUntil(() =>
        {
            TrainRide.Train.sSpeed = direction * TrainRide.Train.sMaxSpeed;
            return (GetEngineOffsetFrom(section) - x) * direction >= 0;
        });
        TrainRide.Train.sSpeed = 0;
        return play;
    }
}
