using Mobbi.TrainSetGo;

namespace Toybox.Activities.Tests;

/// <summary>
/// Extension methods that move the complete train between the stations. Positions are relative to the middle of a track section, in units.
/// </summary>
static class TrainDriving
{
    public static float EngineOffsetFrom(int stretch) => TrainRide.Train.Transform.Position.X - Railway.GetSectionCentreX(stretch);

    public static PlaySession StandAt(this PlaySession play, int stretch, float x)
    {
        x += Railway.GetSectionCentreX(stretch);
        TrainRide.Train.TeleportAndPark(TrainRide.Train.GetClosestDistanceOnTrack(new(x, 0, Railway.GetRailsZ(x))));
        TrainRide.Train.sSpeed = 0;
        return play.Wait(.1f);
    }

    /// <summary>
    /// Simulates random touches, and returns the lowest number of running coroutines afterwards. To make results comparable, the train then
    /// stands on a quiet meadow.
    /// </summary>
    public static int CoroutinesAfter(this PlaySession play, TouchFuzzer fuzzer, float seconds)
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

    /// <summary>Drives at top speed to a position, and stops there immediately.</summary>
    public static PlaySession DriveTo(this PlaySession play, int stretch, float x)
    {
        int direction = MathF.Sign(x - EngineOffsetFrom(stretch));
        play.WaitUntil(() =>
        {
            TrainRide.Train.sSpeed = direction * TrainRide.Train.sMaxSpeed;
            return (EngineOffsetFrom(stretch) - x) * direction >= 0;
        });
        TrainRide.Train.sSpeed = 0;
        return play;
    }
}
