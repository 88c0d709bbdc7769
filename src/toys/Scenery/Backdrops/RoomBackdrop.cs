namespace Toybox.Toys.Scenery;

/// <summary>Prefab of a room's floor and back wall, which fill the view.</summary>
public sealed record RoomBackdrop(Pattern Floor, Pattern Wall) : IPrefab
{
    /// <summary>Distance between the back wall and the skyline behind it.</summary>
    const float GardenDepth = 14;
    const float LowSillHeight = 3;

    public string Name => "Room";

    public float Width { get; init; } = 64;

    /// <summary>Z coordinate of the room's back wall.</summary>
    public float WallZ { get; init; } = 8;

    /// <inheritdoc cref="WallPanel.LowerPattern"/>
    public Pattern? LowerPattern { get; init; }

    public float LowerHeight { get; init; } = 3.4f;

    /// <inheritdoc cref="WallPanel.Trim"/>
    public Colour Trim { get; init; } = Palette.Milk;

    /// <inheritdoc cref="WallPanel.HasSkirting"/>
    public bool HasSkirting { get; init; } = true;

    public IReadOnlyList<WallWindow> Windows { get; init; } = [];

    /// <summary>Skyline visible through the windows of the wall.</summary>
    public Skyline View { get; init; } = Skyline.Trees();

    /// <summary>Pattern of the ground outside the room. The ground is only added if a window is low enough to show it.</summary>
    public Pattern OutsideGround { get; init; } = Pattern.Grass();

    /// <summary>Whether a window is low enough to show the ground outside the room.</summary>
    bool ShowsOutsideGround => Windows.Any(static window => window.SillHeight < LowSillHeight);

    public void Build(SceneObject sceneObject)
    {
        sceneObject.AddScaledPrefab(new FloorPanel(Floor) { Width = Width, BackZ = WallZ });
        AddWall(sceneObject);
        if (Windows.Count > 0) sceneObject.AddScaledPrefab(View with { Width = Width }, new(0, 0, WallZ + GardenDepth));
        if (ShowsOutsideGround) AddOutsideGround(sceneObject);
    }

    void AddWall(SceneObject sceneObject)
    {
        const float Thickness = 2;
        WallPanel wall = new(Wall)
        {
            Width = Width, LowerPattern = LowerPattern, LowerHeight = LowerHeight, Trim = Trim, HasSkirting = HasSkirting,
            Windows = Windows,
        };
        sceneObject.AddScaledPrefab(wall, new(0, 0, WallZ));
        CollisionShape.Box(new(Width, wall.Height, Thickness), new(0, wall.Height / 2, WallZ + Thickness / 2)).AddTo(sceneObject);
    }

    void AddOutsideGround(SceneObject sceneObject) => sceneObject.AddScaledPrefab(new FloorPanel(OutsideGround)
    {
        Width = 1.5f * Width, FrontZ = WallZ, BackZ = WallZ + GardenDepth, IsSolid = false,
    });
}
