using Mobbi.Paths;
using static Mobbi.Treehouse.SkatingPath_TRSK;

namespace Mobbi.Treehouse;

/// <summary>Creates the lanes of the half-pipe, one behind the other, with their skating paths.</summary>
static class SkateLanes
{
    const int Levels = 3;

    /// <summary>X coordinate where each lane's skater comes to rest.</summary>
    static readonly float[] restPositions = [-.85f, .85f, 0, -.45f, .45f, -.85f];

    /// <summary>Adds all lanes, from front to back.</summary>
    public static PathsManager_TRSK AddTo(SkateScene scene)
    {
        var lanes = scene.Add<PathsManager_TRSK>(name: "Lanes");
        lanes.pathsGroups = [.. Enumerable.Range(0, HalfPipe.LaneCount).Select(index => AddLane(scene, index))];
        return lanes;
    }

    static PathsGroup_TRSK AddLane(SkateScene scene, int laneIndex)
    {
        var lane = scene.Add<PathsGroup_TRSK>(new(0, 0, HalfPipe.GetLaneZ(laneIndex)), name: "Lane");
        lane.restX = restPositions[laneIndex];
        for (int level = 1; level <= Levels; level++)
        {
            lane.leftSkatingPaths.Add(AddPath(lane.Object, level, PathSide.Left));
            lane.rightSkatingPaths.Add(AddPath(lane.Object, level, PathSide.Right));
        }
        return lane;
    }

    static SkatingPath_TRSK AddPath(SceneObject lane, int level, PathSide side)
    {
        var ride = lane.AddChild($"{side} {level}");
        return ride.Add<SkatingPath_TRSK>(path =>
        {
            path.level = level;
            path.side = side;
            float reach = .64f + .12f * level;
            path.wayPath = ride.Add<WayPath>(way => way.points = HalfPipe.CreatePath(side.GetSign(), reach));
        });
    }
}
