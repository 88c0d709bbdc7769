namespace Mobbi.ConstructionSite;

/// <summary>3D models of the building materials and the floodlight in the construction yard.</summary>
static class YardToys
{
    public static readonly Colour Concrete = new(0x5FC4C8);

    public static readonly Paint LampGlass = new Colour(0xFFF2C0).Unlit();

    static readonly Colour sand = new(0xE9B46C);
    static readonly Colour wood = new(0xF0B468);

    public static Toy Floodlight { get; } = SiteModels.CreateProp("Floodlight", mesh =>
    {
        const float LampHeight = 2;
        mesh.SetPaint(Palette.Carrot).AddStandingBox(new(1.5f, .5f, 1.2f), edgeRadius: .15f);
        mesh.SetPaint(SiteModels.Steel).AddTube(radius: .13f, segments: 8, new(0, .4f, 0), new(0, LampHeight - .3f, 0));
        mesh.ForBothSides(.66f, x =>
        {
            mesh.SetPaint(Palette.Carrot).AddBox(x, LampHeight, 0, new(1.2f, 1, .5f), edgeRadius: .15f);
            mesh.SetPaint(LampGlass).AddBox(x, LampHeight, -.2f, new(.95f, .76f, .2f), edgeRadius: .09f);
        });
    });

    public static Toy Planks { get; } = SiteModels.CreateProp("Planks", mesh =>
    {
        const int RowCount = 3;
        for (int row = 0; row < RowCount; row++) DrawPlankRow(mesh, row, plankCount: RowCount + 1 - row);
        mesh.Paint = Palette.Night;
        mesh.ForBothSides(.8f, x => mesh.AddStandingBox(x, 0, 0, new(.16f, 1.12f, .7f), edgeRadius: .05f));
    });

    /// <summary>3D model of a heap of sand with a shovel in it.</summary>
    public static Toy SandHeap { get; } = SiteModels.CreateProp("Sand heap", mesh =>
    {
        var largeHeap = mesh.CreateSmoothProfile(new(2, 0), new(1.7f, .12f), new(1.15f, .7f), new(.55f, 1.35f), new(0, 1.6f));
        var smallHeap = mesh.CreateSmoothProfile(new(.95f, 0), new(.8f, .1f), new(.4f, .5f), new(0, .65f));
        mesh.SetPaint(sand.WithGloss(.02f)).AddRevolved(32, largeHeap);
        using (mesh.PushTransform(new Vector3(-1.1f, .1f, -.7f))) mesh.AddRevolved(24, smallHeap);
        using (mesh.PushTransform(new Vector3(.75f, .25f, -.55f), yaw: -20, roll: -24, scale: 1.05f))
            mesh.AddModel(Toy.Shovel(Palette.Poppy).Model!);
    });

    /// <summary>Creates the model of a stack of three pipes.</summary>
    public static Toy CreatePipes(Colour colour) => SiteModels.CreateProp("Pipes", mesh =>
    {
        const float Radius = .66f;
        const float Bore = .4f;
        const float Length = 2.6f;
        foreach (var (x, y) in new[] { (-.7f, Radius), (.7f, Radius), (0, 1.84f) })
            using (mesh.PushTransform(new Vector3(x, y, Length / 2), pitch: -90))
            {
                mesh.SetPaint(colour)
                    .AddRevolved(segments: 24, edgeRadius: .05f, new(Bore, 0), new(Radius, 0), new(Radius, Length), new(Bore, Length),
                        new(Bore, 0));
                mesh.SetPaint(Palette.Night).AddCylinder(radius: .45f, height: 2.5f);
            }
    });

    /// <summary>Adds one row to the stack of planks.</summary>
    /// <param name="row">Index of the row, from the bottom.</param>
    static void DrawPlankRow(MeshBuilder mesh, int row, int plankCount)
    {
        const float RowHeight = .36f;
        const float PlankSpacing = .62f;
        for (int i = 0; i < plankCount; i++)
        {
            float z = (i - (plankCount - 1) / 2f) * PlankSpacing;
            mesh.SetPaint(wood.Mix(Palette.Cocoa, (row + i) % 3 * .1f));
            mesh.AddStandingBox(row * .12f - .06f, row * RowHeight, z, new(3.1f, .32f, .56f), edgeRadius: .06f);
        }
    }
}
