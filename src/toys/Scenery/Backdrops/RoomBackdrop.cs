namespace Toybox.Toys.Scenery;

/// <summary>Prefab of a room's floor and back wall, which fill the view.</summary>
public sealed record RoomBackdrop(Pattern Floor, Pattern Wall) : IPrefab
{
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

    /// <summary>Skyline that is visible through the windows of the wall.</summary>
    public Skyline View { get; init; } = Skyline.Trees();

    /// <summary>Pattern of the ground outside the room. The ground is only added if a window is low enough to show it.</summary>
    public Pattern OutsideGround { get; init; } = Pattern.Grass();

    public void Build(SceneObject sceneObject)
    {
        const float GardenDepth = 14;
        const float LowSillHeight = 3;
        const float WallThickness = 2;
        sceneObject.AddScaledPrefab(new FloorPanel(Floor) { Width = Width, BackZ = WallZ });
        WallPanel wall = new(Wall)
        {
            Width = Width, LowerPattern = LowerPattern, LowerHeight = LowerHeight, Trim = Trim, HasSkirting = HasSkirting,
            Windows = Windows,
        };
        sceneObject.AddScaledPrefab(wall, new(0, 0, WallZ));
        CollisionShape.Box(new(Width, wall.Height, WallThickness), new(0, wall.Height / 2, WallZ + WallThickness / 2)).AddTo(sceneObject);
        if (Windows.Count == 0) return;
        sceneObject.AddScaledPrefab(View with { Width = Width }, new(0, 0, WallZ + GardenDepth));
        if (!Windows.Any(window => window.SillHeight < LowSillHeight)) return;
        sceneObject.AddScaledPrefab(new FloorPanel(OutsideGround)
        {
            Width = 1.5f * Width, FrontZ = WallZ, BackZ = WallZ + GardenDepth, IsSolid = false,
        });
    }
}
