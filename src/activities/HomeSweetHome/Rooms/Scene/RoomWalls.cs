namespace Mobbi.HomeSweetHome;

/// <summary>Builds the back walls, windows and floors of the rooms in the tall house.</summary>
static class RoomWalls
{
    /// <summary>Z coordinate of the back wall in every room.</summary>
    public const float BackZ = 2.2f;

    /// <summary>Adds the back wall and floor of a room. The windows open outwards, so that they do not clip through the curtains.</summary>
    /// <param name="upper">Pattern of the upper part of the wall.</param>
    /// <param name="lower">Pattern of the lower part of the wall.</param>
    /// <param name="ground">Pattern of the floor.</param>
    public static void AddWallAndFloor(this SubScene scene, Pattern upper, Pattern lower, Pattern ground, params WallWindow[] windows)
    {
        var wall = new WallPanel(upper)
        {
            Width = 2 * RoomsToys.HalfWidth,
            Height = RoomsToys.Height - .7f,
            LowerPattern = lower,
            LowerHeight = 3,
            Windows = windows,
        };
        scene.Add(wall, new(0, 0, BackZ));
        scene.AddFloor(ground);
        scene.AddCasements(windows);
    }

    public static void AddFloor(this SubScene scene, Pattern pattern)
    {
        scene.Add(new FloorPanel(pattern)
        {
            Width = 2 * RoomsToys.HalfWidth,
            FrontZ = -3.3f,
            BackZ = BackZ / scene.ToyScale,
            IsSolid = false,
        }, new(0, .005f, 0));
    }

    static void AddCasements(this SubScene scene, WallWindow[] windows)
    {
        foreach (var window in windows)
        {
            Vector3 hinge = new(scene.ToyScale * (window.X - window.Width / 2), scene.ToyScale * window.SillHeight, BackZ - .12f);
            scene.Add(new Casement(window.Width, window.Height) { OpensAway = true }, hinge);
        }
    }
}
