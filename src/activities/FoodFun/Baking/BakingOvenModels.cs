namespace Mobbi.FoodFun;

/// <summary>3D models and part positions of the oven in the baking game.</summary>
static class BakingOvenModels
{
    /// <summary>Size of the oven without its door.</summary>
    public static readonly Vector3 Size = new(6.4f, 6.3f, 4.4f);

    /// <summary>Local position of the oven door's hinge.</summary>
    public static readonly Vector3 Hinge = new(0, .55f, -2.25f);

    /// <summary>Local position of the oven's dial.</summary>
    public static readonly Vector3 DialPosition = new(-1.6f, 5.35f, -2.3f);

    /// <summary>Local position of the light that blinks while the oven is baking.</summary>
    public static readonly Vector3 YellowLight = new(1, 5.4f, -2.3f);

    /// <summary>Local position of the light that signals that the cake is done.</summary>
    public static readonly Vector3 CoralLight = new(2, 5.4f, -2.3f);

    public static readonly Toy Oven = BakingModels.CreateProp("Oven", static mesh =>
    {
        DrawBody(mesh);
        DrawControls(mesh);
    });

    static void DrawBody(MeshBuilder mesh)
    {
        var body = Symbols.CreateRectangle(mesh, Size.X, Size.Y, cornerRadius: .7f);
        var opening = Symbols.CreateRectangle(mesh, width: 5.1f, height: 3.7f, cornerRadius: .4f, bottom: .7f);
        mesh.SetPaint(Palette.Plum.Mix(Palette.Sky, .35f)).AddExtruded(body, Size.Z, edgeRadius: .3f, opening);
        mesh.SetPaint(new Colour(0x704060).WithGloss(.2f)).AddStandingBox(0, .5f, 2, new(5.4f, 4.1f, .3f), edgeRadius: .05f, steps: 1);
    }

    /// <summary>Adds the control panel above the oven door to the mesh, with two indicator lights and the dial markings.</summary>
    static void DrawControls(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk).AddBox(0, 5.4f, -2.2f, new(5.6f, 1.25f, .2f), edgeRadius: .09f);
        DrawLightSocket(YellowLight, Palette.Honey);
        DrawLightSocket(CoralLight, BakingModels.Coral);
        mesh.SetPaint(Palette.Night);
        foreach (var direction in Angle.DirectionsBetween(90, 242, steps: 4))
        {
            Vector3 position = new(direction.X * .56f + DialPosition.X, direction.Y * .52f + DialPosition.Y, -2.31f);
            mesh.AddSphere(position, radius: .05f, detail: 2);
        }

        void DrawLightSocket(Vector3 position, Colour colour)
        {
            using var _ = mesh.PushTransform(position);
            mesh.SetPaint(colour.Mix(Palette.Night, .4f)).AddUprightDisc(radius: .34f, thickness: .1f);
        }
    }

    public static readonly Model Door = Model.Create(static mesh =>
    {
        var frame = Symbols.CreateRectangle(mesh, width: 5.6f, height: 4.05f, cornerRadius: .45f);
        var window = Symbols.CreateRectangle(mesh, width: 4.5f, height: 2.8f, cornerRadius: .6f, bottom: .5f);
        mesh.SetPaint(Palette.Milk).AddExtruded(frame, thickness: .26f, edgeRadius: .1f, window);
        mesh.SetPaint(Palette.Honey);
        mesh.AddTube(radius: .15f, segments: 8, new(-1.7f, 3.68f, -.1f), new(-1.5f, 3.68f, -.42f), new(1.5f, 3.68f, -.42f),
            new(1.7f, 3.68f, -.1f));
    });

    public static readonly Model Dial = Model.Create(static mesh =>
    {
        mesh.SetPaint(BakingModels.Coral).AddUprightDisc(radius: .44f, thickness: .16f);
        mesh.SetPaint(Palette.Milk).AddBox(0, .1f, -.22f, new(.16f, .62f, .2f), edgeRadius: .07f);
    });

    public static readonly Model Light =
        Model.Create(static mesh => mesh.SetPaint(Paint.Tinted.Unlit()).AddUprightDisc(radius: .36f, thickness: .2f, edgeRadius: .1f));

    public static readonly Model HeatWaves = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Carrot.Mix(Palette.Milk, .4f).Unlit());
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++) DrawHeatWave(mesh, row, column);
    });

    static void DrawHeatWave(MeshBuilder mesh, int row, int column)
    {
        float centreX = (column - 1) * 1.5f;
        float topY = 5.6f - row * 2.5f;
        mesh.AddTube(radius: .08f, segments: 6, [.. Enumerable.Range(0, 6).Select(GetCorner)]);

        Vector3 GetCorner(int i)
        {
            float offsetX = i % 2 == 0 ? -.15f : .15f;
            return new(centreX + offsetX, topY - i * .3f, 2.6f);
        }
    }
}
