namespace Mobbi.Treehouse;

/// <summary>Assigns skaters to free lanes of the half-pipe.</summary>
public sealed class PathsManager_TRSK : Component
{
    public List<PathsGroup_TRSK> pathsGroups = [];

    public bool HasPathAvailable() => pathsGroups.Exists(static lane => lane.IsPathAvailable);

    /// <summary>Returns the free lane closest to a z coordinate, or null if all lanes are taken.</summary>
    public PathsGroup_TRSK? GetPathAvailable(float depth) =>
        pathsGroups.Where(static lane => lane.IsPathAvailable).MinBy(lane => MathF.Abs(lane.Depth - depth));

    /// <summary>Makes a skater drop in from the closer side of the half-pipe. Returns false if all lanes are taken.</summary>
    public bool DropInPathAvailable(Tottle_TRSK skater) => TryDropIn(skater);

    internal bool TryDropIn(Tottle_TRSK skater)
    {
        if (GetPathAvailable(skater.Transform.Position.Z) is not { } lane) return false;
        lane.Take(skater);
        skater.CurrentPathGroup = lane;
        var path = skater.Transform.Position.X < 0 ? lane.GetLeftPathByLevel(1) : lane.GetRightPathByLevel(1);
        skater.Ride(lane.SkateInPath(skater, path!));
        return true;
    }
}
