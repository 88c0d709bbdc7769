namespace Mobbi.ConstructionSite;

/// <summary>
/// Types of bricks from which the towers are built. The plan of the first tower refers to them by their index. The last type is the roof.
/// </summary>
static class TowerBrickTypes
{
    public enum Trim { Plain, Window, Clock, Roof }

    /// <summary>Type of brick from which the towers are built.</summary>
    /// <param name="Size">Width, height and depth of the brick, in brick units.</param>
    public sealed record TowerBrickType(Vector3 Size, Colour Colour, Trim Trim = Trim.Plain)
    {
        public Model Model => field ??= Model.Create(mesh => Draw(mesh, this));
    }

    public static IReadOnlyList<TowerBrickType> All { get; } =
    [
        new(Size: new(2, 2, 4), Palette.Lime, Trim.Window),
        new(Size: new(2, 2, 4), Palette.Honey, Trim.Window),
        new(Size: new(2, 2, 4), Palette.Sky, Trim.Window),
        new(Size: new(2, 2, 4), Palette.Blossom, Trim.Window),
        new(Size: new(1, 2, 4), Palette.Lime),
        new(Size: new(1, 2, 4), Palette.Honey),
        new(Size: new(1, 2, 4), Palette.Milk),
        new(Size: new(2, 1, 4), Palette.Carrot),
        new(Size: new(2, 1, 4), Palette.Sky),
        new(Size: new(4, 1, 4), Palette.Ocean),
        new(Size: new(1, 1, 4), Palette.Milk),
        new(Size: new(1, 1, 4), Palette.Lime),
        new(Size: new(4, 1, 4), Palette.Lime),
        new(Size: new(4, 1, 4), Palette.Lagoon),
        new(Size: new(4, 1, 4), Palette.Honey),
        new(Size: new(4, 2, 4), Palette.Carrot, Trim.Window),
        new(Size: new(4, 2, 4), Palette.Sky, Trim.Clock),
        new(Size: new(4, 3, 4), Palette.Honey, Trim.Clock),
        new(Size: new(4, 3, 4), Palette.Blossom, Trim.Window),
        new(Size: new(2, 2, 4), Palette.Carrot, Trim.Window),
        new(Size: new(1, 2, 4), Palette.Lagoon),
        new(Size: new(4, .5f, 4), Palette.Milk),
        new(Size: new(4, .5f, 2), Palette.Poppy),
        new(Size: new(4, .5f, 4), Palette.Ocean),
        new(Size: new(4, .5f, 4), Palette.Honey),
        new(Size: new(4, .5f, 2), Palette.Lime),
        new(Size: new(2, 1, 4), Palette.Blossom),
        new(Size: new(2, 2, 4), Palette.Milk, Trim.Window),
        new(Size: new(4, 1.5f, 4), Palette.Poppy, Trim.Roof),
    ];

    static void Draw(MeshBuilder mesh, TowerBrickType type)
    {
        // Scale of the tower bricks relative to usual bricks.
        const float BrickScale = .5f;
        var size = type.Size * TowerBrick.Unit;
        mesh.Paint = type.Colour;
        if (type.Trim == Trim.Roof)
        {
            DrawRoof(mesh, size);
            return;
        }
        using (mesh.PushTransform(Vector3.Zero, scale: BrickScale))
            mesh.AddBrick((int)type.Size.X, (int)type.Size.Z, size.Y / BrickScale);
        using var front = mesh.PushTransform(0, size.Y / 2, -size.Z / 2);
        if (type.Trim == Trim.Clock) DrawClock(mesh, radius: size.Y * .38f);
        if (type.Trim == Trim.Window) DrawWindows(mesh, type.Size.X / 2, size);
    }

    static void DrawRoof(MeshBuilder mesh, Vector3 size)
    {
        var gable = mesh.RoundedOutline(.1f, new(-size.X * .58f, 0), new(size.X * .58f, 0), new(.12f, size.Y), new(-.12f, size.Y));
        mesh.AddExtruded(gable, size.Z, edgeRadius: .05f);
    }

    static void DrawClock(MeshBuilder mesh, float radius)
    {
        const float HandsZ = -.07f;
        mesh.SetPaint(Palette.Milk).AddUprightDisc(radius, thickness: .06f);
        mesh.SetPaint(Palette.Night).AddTube(radius: .035f, segments: 6, new(0, 0, HandsZ), new(0, radius * .75f, HandsZ));
        mesh.SetPaint(Palette.Night).AddTube(radius: .035f, segments: 6, new(0, 0, HandsZ), new(radius * .5f, -radius * .2f, HandsZ));
    }

    static void DrawWindows(MeshBuilder mesh, float count, Vector3 brickSize)
    {
        float height = brickSize.Y * .7f;
        for (int i = 0; i < count; i++)
        {
            float x = (i * 2 + 1) * TowerBrick.Unit.X - brickSize.X / 2;
            mesh.SetPaint(Palette.Milk).AddBox(x, 0, 0, new(.54f, height, .08f), edgeRadius: .03f, steps: 1);
            mesh.SetPaint(Palette.Ocean).AddBox(x, 0, -.02f, new(.4f, height - .14f, .08f), edgeRadius: .03f, steps: 1);
        }
    }
}
