using static Mobbi.ConstructionSite.TowerBrickTypes;

namespace Mobbi.ConstructionSite;

/// <summary>Plan of the first tower in the wrecking game, which is always the same.</summary>
static class FirstTower
{
    /// <summary>Segments of the tower, from bottom to top. The positions are in brick units.</summary>
    static readonly (TowerBrickType Type, Vector3 Position)[][] segments =
    [
        [
            (LimeSlab, new(0, 0, -1)),
            (LimeSlab, new(0, 0, 1)),
            (OceanPlatform, new(0, .5f, 0)),
            (MilkColumn, new(-1.5f, 1.5f, 0)),
            (SkyRoom, new(0, 1.5f, 0)),
            (MilkColumn, new(1.5f, 1.5f, 0)),
        ],
        [
            (PoppySlab, new(0, 3.5f, 0)),
            (HoneyClock, new(0, 4, 0)),
            (LagoonPlatform, new(0, 7, 0)),
        ],
        [
            (PoppySlab, new(0, 8, -1)),
            (PoppySlab, new(0, 8, 1)),
            (MilkColumn, new(-1.5f, 8.5f, 0)),
            (HoneyRoom, new(0, 8.5f, 0)),
            (MilkColumn, new(1.5f, 8.5f, 0)),
        ],
        [
            (Roof, new(0, 10.5f, 0)),
        ],
    ];

    /// <summary>Creates the plan of the first tower in the wrecking game.</summary>
    public static WreckTower.Structure GetBoxArtTowerStructure()
    {
        var plan = new WreckTower.Structure();
        foreach (var segment in segments)
        {
            plan.BeginSegment();
            foreach (var (type, position) in segment) plan.Add(Array.IndexOf(All, type), position);
        }
        return plan;
    }
}
