namespace Mobbi.Farm;

/// <summary>3D models of the wooden step beside the washing trough, and of the barrel for the bucket.</summary>
static class BathFurniture
{
    static readonly Colour wood = new(0xC08850);

    /// <summary>3D model of the wooden step beside the washing trough, 0.3 toy units high.</summary>
    public static readonly Toy Step = new() { Name = "Exit step", CollisionShapes = [], Model = Model.Create(DrawStep) };

    /// <summary>3D model of the barrel that the bucket stands on, 3 toy units high.</summary>
    public static readonly Toy RainBarrel = new() { Name = "Rain barrel", Model = Model.Create(DrawRainBarrel) };

    static void DrawStep(MeshBuilder mesh)
    {
        for (int board = -2; board <= 2; board++)
        {
            mesh.Paint = Palette.Honey.Mix(wood, .35f + (board & 1) * .15f);
            mesh.AddStandingBox(board * .72f, 0, 0, new(.66f, .3f, 3), edgeRadius: .1f);
        }
    }

    static void DrawRainBarrel(MeshBuilder mesh)
    {
        Vector2[] staves = [new(0, 0), new(1.15f, 0), new(1.4f, 1), new(1.4f, 2), new(1.15f, 3), new(0, 3)];
        mesh.SetPaint(wood.WithGloss(.3f)).AddRevolved(segments: 24, edgeRadius: .15f, staves);
        DrawHoop(mesh, y: .85f);
        DrawHoop(mesh, y: 1.95f);
    }

    static void DrawHoop(MeshBuilder mesh, float y)
    {
        Vector2[] profile = [new(1.3f, y), new(1.45f, y), new(1.45f, y + .22f), new(1.3f, y + .22f)];
        mesh.SetPaint(Palette.Cocoa).AddRevolved(segments: 24, edgeRadius: .04f, profile);
    }
}
