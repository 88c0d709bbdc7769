namespace Mobbi.ConstructionSite;

/// <summary>Type of brick for the towers that the player wrecks.</summary>
/// <param name="Size">Width, height and depth of the brick, in brick units (<see cref="TowerBrick.Unit"/>).</param>
sealed record TowerBrickType(Vector3 Size, Colour Colour, TowerBrickFront Front = TowerBrickFront.Plain)
{
    /// <summary>Minimum width of a platform in a tower, in brick units. Narrower bricks are columns.</summary>
    public const float PlatformWidth = 4;

    public Model Model => field ??= Model.Create(Draw);

    public bool IsRoof => Front == TowerBrickFront.Gable;

    /// <summary>Whether the brick is a wide platform with a clock or windows on its front.</summary>
    public bool IsLandmark => Size.X >= PlatformWidth && Front is TowerBrickFront.Clock or TowerBrickFront.Windows;

    /// <summary>Whether the brick is a platform of half the usual depth. Two of them fit one behind the other.</summary>
    public bool IsHalfPlatform => Size is { X: >= PlatformWidth, Z: 2 };

    Vector3 WorldSize => Size * TowerBrick.Unit;

    void Draw(MeshBuilder mesh)
    {
        mesh.Paint = Colour;
        if (IsRoof)
        {
            DrawRoof(mesh);
            return;
        }
        DrawPeggedBrick(mesh);
        using var front = mesh.PushTransform(0, WorldSize.Y / 2, -WorldSize.Z / 2);
        if (Front == TowerBrickFront.Clock) DrawClock(mesh, radius: WorldSize.Y * .38f);
        if (Front == TowerBrickFront.Windows) DrawWindows(mesh);
    }

    void DrawRoof(MeshBuilder mesh)
    {
        const float HalfRidge = .12f;
        float halfWidth = WorldSize.X * .58f;
        float height = WorldSize.Y;
        var gable = mesh.RoundedOutline(.1f, new(-halfWidth, 0), new(halfWidth, 0), new(HalfRidge, height), new(-HalfRidge, height));
        mesh.AddExtruded(gable, WorldSize.Z, edgeRadius: .05f);
    }

    void DrawPeggedBrick(MeshBuilder mesh)
    {
        // Scale of the tower bricks relative to usual bricks.
        const float BrickScale = .5f;
        using var _ = mesh.PushTransform(Vector3.Zero, scale: BrickScale);
        mesh.AddBrick((int)Size.X, (int)Size.Z, WorldSize.Y / BrickScale);
    }

    static void DrawClock(MeshBuilder mesh, float radius)
    {
        Vector3 centre = new(0, 0, -.07f);
        mesh.SetPaint(Palette.Milk).AddUprightDisc(radius, thickness: .06f);
        mesh.Paint = Palette.Night;
        mesh.AddTube(radius: .035f, segments: 6, centre, centre + new Vector3(0, .75f, 0) * radius);
        mesh.AddTube(radius: .035f, segments: 6, centre, centre + new Vector3(.5f, -.2f, 0) * radius);
    }

    /// <summary>Adds the brick's windows to the mesh, one for every two brick units of width.</summary>
    void DrawWindows(MeshBuilder mesh)
    {
        const float FrameWidth = .07f;
        Vector3 size = new(.54f, WorldSize.Y * .7f, .08f);
        for (float unit = 1; unit < Size.X; unit += 2)
        {
            float x = unit * TowerBrick.Unit.X - WorldSize.X / 2;
            mesh.SetPaint(Palette.Milk).AddBox(x, 0, 0, size, edgeRadius: .03f, steps: 1);
            mesh.SetPaint(Palette.Ocean).AddBox(x, 0, -.02f, size - 2 * new Vector3(FrameWidth, FrameWidth, 0), edgeRadius: .03f, steps: 1);
        }
    }
}
