using static Mobbi.Treehouse.SortingRegion_TRSK;

namespace Mobbi.Treehouse;

/// <summary>Spawner that drops skaters onto the deck below, each in a different lane.</summary>
public sealed class SkaterRespawner_TRSK : Component
{
    /// <summary>Indices of the lanes that skaters are dropped into, used in turn.</summary>
    public List<int> zPlanes = [];

    int spawnCount;

    public Tottle_TRSK RespawnTottle(RegionColor color)
    {
        var park = SceneController_TRSK.Instance;
        int lane = zPlanes[spawnCount % zPlanes.Count];
        spawnCount++;
        var position = park.GetSpot(Transform.Position.X, lane) with { Y = Transform.Position.Y };
        var skater = park.CurrentRound!.GetNextTemplate().Object.Copy(position: position, isActive: true).Require<Tottle_TRSK>();
        skater.SetupTottle(color, lane, park.RightBoundry, park.LeftBoundry);
        return skater;
    }
}
