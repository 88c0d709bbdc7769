namespace Mobbi.Treehouse;

/// <summary>Component that assigns free lanes of the half-pipe to skaters.</summary>
public sealed class PathsManager_TRSK : Component
{
    public List<PathsGroup_TRSK> pathsGroups = [];

    public bool HasPathAvailable() => pathsGroups.Exists(static lane => lane.IsPathAvailable);

    /// <summary>Returns the free lane of the half-pipe nearest to a z coordinate, or null.</summary>
    public PathsGroup_TRSK? GetPathAvailable(float depth) =>
        pathsGroups.Where(static lane => lane.IsPathAvailable).MinBy(lane => MathF.Abs(lane.Depth - depth));

    /// <summary>Makes a skater drop into the half-pipe from the nearer side. Returns false if all lanes are taken.</summary>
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
