using Mobbi.TrainSetGo;

namespace Toybox.Activities.Tests;

/// <summary>Puts the whole train near something between the stations. Places count in units from the middle of a stretch.</summary>
static class OpenLine
{
    public static float EngineOffsetFrom(int stretch) => Journey.Train.Transform.Position.X - Railway.MiddleOf(stretch);

    public static PlaySession StandAt(this PlaySession play, int stretch, float x)
    {
        x += Railway.MiddleOf(stretch);
        Journey.Train.TeleportAndPark(Journey.Train.GetClosestDistanceOnTrack(new(x, 0, Railway.RailsZAt(x))));
        Journey.Train.sSpeed = 0;
        return play.Run(.1f);
    }

    /// <summary>
    /// The fewest routines that run on a quiet meadow when a child has played for so long, so that like is compared with like.
    /// </summary>
    public static int CoroutinesAfter(this PlaySession play, TouchFuzzer child, float seconds)
    {
        const int Meadow = 1;
        Pointers.Simulator = child;
        play.Run(seconds);
        Pointers.Simulator = null;
        World.Focus(false);
        World.Focus(true);
        play.Run(8).StandAt(Meadow, 0).Run(30);
        return Enumerable.Range(0, 40).Min(_ =>
        {
            play.Run(.5f);
            return Coroutine.Count;
        });
    }

    /// <summary>At top speed, and stands at once when it is there.</summary>
    public static PlaySession DriveTo(this PlaySession play, int stretch, float x)
    {
        int direction = MathF.Sign(x - EngineOffsetFrom(stretch));
        play.RunUntil(() =>
        {
            Journey.Train.sSpeed = direction * Journey.Train.sMaxSpeed;
            return (EngineOffsetFrom(stretch) - x) * direction >= 0;
        });
        Journey.Train.sSpeed = 0;
        return play;
    }
}
