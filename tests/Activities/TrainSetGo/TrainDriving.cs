namespace Mobbi.TrainSetGo.Tests;

/// <summary>
/// Extension methods for tests that move the complete train between the stations. Positions are relative to the middle of a track section,
/// in units.
/// </summary>
static class TrainDriving
{
    public static float GetEngineOffsetFrom(int section) => TrainRide.Train.Transform.Position.X - Railway.GetSectionCentreX(section);

    public static PlaySession StandAt(this PlaySession play, int section, float x)
    {
        float trackX = Railway.GetSectionCentreX(section) + x;
        TrainRide.Train.TeleportAndPark(TrainRide.Train.GetClosestDistanceOnTrack(new(trackX, 0, Railway.GetRailsZ(trackX))));
        TrainRide.Train.sSpeed = 0;
        return play.Wait(.1f);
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
