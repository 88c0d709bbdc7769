namespace Mobbi.Treehouse;

/// <summary>Hut on a post behind the half-pipe, with a ledge below its window. Dimensions are in toy units.</summary>
static class OwlHutModel
{
    public const float WindowWidth = 2.2f;
    public const float WindowHeight = 1.9f;

    const float WallHeight = 3.4f;

    static readonly Colour wall = new(0xF7DDB0);
    static readonly DoorOpening window = new(Left: -WindowWidth / 2, Bottom: .9f, WindowWidth, WindowHeight);

    public static readonly Model Model = Model.Create(static mesh =>
    {
        mesh.AddTrunk(foot: new(0, -4.6f, 1.4f), top: new(0, .2f, 1.4f), radius: .8f, TreeParts.Bark.Mix(TreeParts.Plank, .25f));
        DrawWalls(mesh);
        mesh.AddWoodFrame(window.Left, window.Bottom, window.Right, window.Top, z: -.05f, Palette.Milk);
        mesh.AddPlanks(new(0, -.1f, -.2f), width: 5.8f, depth: 2.4f, TreeParts.Plank);
        mesh.DrawAt(new(0, WallHeight, 0), DrawRoof);
    });

    /// <summary>3D model of the hut's window shutter, hinged on the left.</summary>
    public static readonly Model Shutter = Model.Create(static mesh =>
    {
        using var middle = mesh.PushTransform(WindowWidth / 2, WindowHeight / 2, 0);
        mesh.SetPaint(new Colour(0x35B6A6).WithGloss(.4f)).AddBox(new(WindowWidth, WindowHeight, .18f), edgeRadius: .1f);
        mesh.SetPaint(Palette.Milk).DrawAt(new(0, 0, -.14f), static mesh => mesh.AddUprightDisc(radius: .42f, thickness: .08f));
    });

    static void DrawWalls(MeshBuilder mesh)
    {
        var front = Outline.RoundedClosed(radius: .1f, steps: 2,
            new(-2.3f, 0), new(2.3f, 0), new(2.1f, WallHeight), new(0, WallHeight + 1.5f), new(-2.1f, WallHeight));
        mesh.AddWall(front, wall, window.CreateOutline());
        mesh.SetPaint(new Colour(0x7B5B46)).AddBox(0, 1.9f, 1.5f, new(4.2f, 3.8f, .2f), edgeRadius: .05f);
        mesh.SetPaint(wall.Mix(TreeParts.Bark, .3f));
        mesh.ForBothSides(2.1f, x => mesh.AddStandingBox(x, 0, .8f, new(.25f, WallHeight, 1.5f), edgeRadius: .05f));
    }

    /// <summary>Adds the hut's roof to the mesh, with a rounded front edge. The origin is at the top of the walls.</summary>
    static void DrawRoof(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0xEE7D62).WithGloss(.35f));
        mesh.ForBothSides(2.75f, x => mesh.AddTube(radius: .28f, segments: 8, new(0, 1.75f, .4f), new(x, -.15f, .4f)));
        mesh.ForBothSides(1, side =>
        {
            using var _ = mesh.PushTransform(new(side * 1.35f, .8f, .7f), roll: -side * 35);
            mesh.AddBox(new(3.4f, .26f, 2.6f), edgeRadius: .1f);
        });
    }
}
