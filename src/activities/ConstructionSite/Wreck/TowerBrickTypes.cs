using static Mobbi.ConstructionSite.TowerBrickFront;

namespace Mobbi.ConstructionSite;

/// <summary>Brick types for the towers that the player wrecks. The types used in the first tower have their own fields.</summary>
static class TowerBrickTypes
{
    public static readonly TowerBrickType HoneyRoom = new(Size: new(2, 2, 4), Palette.Honey, Windows);
    public static readonly TowerBrickType SkyRoom = new(Size: new(2, 2, 4), Palette.Sky, Windows);
    public static readonly TowerBrickType MilkColumn = new(Size: new(1, 2, 4), Palette.Milk);
    public static readonly TowerBrickType OceanPlatform = new(Size: new(4, 1, 4), Palette.Ocean);
    public static readonly TowerBrickType LagoonPlatform = new(Size: new(4, 1, 4), Palette.Lagoon);
    public static readonly TowerBrickType HoneyClock = new(Size: new(4, 3, 4), Palette.Honey, Clock);
    public static readonly TowerBrickType PoppySlab = new(Size: new(4, .5f, 2), Palette.Poppy);
    public static readonly TowerBrickType LimeSlab = new(Size: new(4, .5f, 2), Palette.Lime);
    public static readonly TowerBrickType Roof = new(Size: new(4, 1.5f, 4), Palette.Poppy, Gable);

    /// <summary>All types of tower bricks. Tower plans refer to a type by its index in this array.</summary>
    public static TowerBrickType[] All { get; } =
    [
        new(Size: new(2, 2, 4), Palette.Lime, Windows),
        HoneyRoom,
        SkyRoom,
        new(Size: new(2, 2, 4), Palette.Blossom, Windows),
        new(Size: new(1, 2, 4), Palette.Lime),
        new(Size: new(1, 2, 4), Palette.Honey),
        MilkColumn,
        new(Size: new(2, 1, 4), Palette.Carrot),
        new(Size: new(2, 1, 4), Palette.Sky),
        OceanPlatform,
        new(Size: new(1, 1, 4), Palette.Milk),
        new(Size: new(1, 1, 4), Palette.Lime),
        new(Size: new(4, 1, 4), Palette.Lime),
        LagoonPlatform,
        new(Size: new(4, 1, 4), Palette.Honey),
        new(Size: new(4, 2, 4), Palette.Carrot, Windows),
        new(Size: new(4, 2, 4), Palette.Sky, Clock),
        HoneyClock,
        new(Size: new(4, 3, 4), Palette.Blossom, Windows),
        new(Size: new(2, 2, 4), Palette.Carrot, Windows),
        new(Size: new(1, 2, 4), Palette.Lagoon),
        new(Size: new(4, .5f, 4), Palette.Milk),
        PoppySlab,
        new(Size: new(4, .5f, 4), Palette.Ocean),
        new(Size: new(4, .5f, 4), Palette.Honey),
        LimeSlab,
        new(Size: new(2, 1, 4), Palette.Blossom),
        new(Size: new(2, 2, 4), Palette.Milk, Windows),
        Roof,
    ];
}
