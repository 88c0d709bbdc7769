namespace Mobbi.ConstructionSite;

/// <summary>3D model of the depot at the end of the maze: a gate with a shutter, lights and a chequered flag.</summary>
static class Depot
{
    /// <summary>3D model of the maze's goal: a lit garage with a chequered flag above it.</summary>
    public static Toy Toy { get; } = SiteModels.CreateProp("Depot", mesh =>
    {
        DrawGate(mesh);
        DrawGateLight(mesh);
        DrawShutter(mesh);
        mesh.SetPaint(Palette.Ocean).AddStandingBox(0, 2.45f, 0, new(4, .34f, 1.5f), edgeRadius: .12f);
        DrawChequeredFlag(mesh);
        using (mesh.PushTransform(-1.1f, 3.3f, -.2f))
            mesh.SetPaint(Palette.Honey.Unlit()).AddExtruded(Symbols.CreateStar(mesh, radius: .62f), thickness: .3f, edgeRadius: .12f);
    });

    static void DrawGate(MeshBuilder mesh)
    {
        Paint frame = Palette.Milk;
        Paint opening = Palette.Cocoa.Mix(Palette.Carrot, .5f);
        mesh.SetPaint(Palette.Poppy).AddStandingBox(new(3.6f, 2.5f, 1.2f), edgeRadius: .2f);
        mesh.SetPaint(frame).AddStandingBox(0, 0, -.5f, new(2.9f, 2.2f, .3f), edgeRadius: .12f);
        mesh.SetPaint(opening).AddStandingBox(0, 0, -.58f, new(2.5f, 1.95f, .24f), edgeRadius: .1f);
    }

    /// <summary>Adds the lamp at the top of a garage gate, with its light spreading towards the floor.</summary>
    static void DrawGateLight(MeshBuilder mesh)
    {
        var lightCone = mesh.RoundedOutline(.05f, new(-1.15f, 0), new(1.15f, 0), new(.6f, 1.5f), new(-.6f, 1.5f));
        mesh.SetPaint(new Colour(0xFFB84C).Unlit()).AddExtruded(lightCone, thickness: 1.46f, edgeRadius: .02f);
        mesh.SetPaint(new Colour(0xFFF0B0).Unlit()).AddBox(0, 1.5f, -.72f, new(1.2f, .16f, .1f), edgeRadius: .05f);
    }

    static void DrawShutter(MeshBuilder mesh)
    {
        mesh.Paint = SiteModels.Steel;
        for (int slat = 0; slat < 2; slat++) mesh.AddBox(0, 1.82f - slat * .17f, -.74f, new(2.5f, .14f, .12f), edgeRadius: .05f);
    }

    static void DrawChequeredFlag(MeshBuilder mesh)
    {
        const int SquaresPerRow = 3;
        const float SquareSpacing = .48f;
        const float SquareSize = .49f;
        mesh.SetPaint(Palette.Milk).AddTube(radius: .09f, segments: 8, new(1.3f, 2.6f, 0), new(1.3f, 4.6f, 0));
        for (int i = 0; i < SquaresPerRow * SquaresPerRow; i++)
        {
            int column = i % SquaresPerRow;
            int row = i / SquaresPerRow;
            mesh.SetPaint(i % 2 == 0 ? Palette.Milk : Palette.Night);
            mesh.AddBox(.97f - column * SquareSpacing, 3.5f + row * SquareSpacing, 0,
                new(SquareSize, SquareSize, .1f), edgeRadius: .01f, steps: 1);
        }
    }
}
