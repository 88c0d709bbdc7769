namespace Mobbi.ConstructionSite;

/// <summary>3D models of the scaffold and the planks around the lunch area, in world units.</summary>
static class ScaffoldModels
{
    /// <summary>3D model of a scaffold with one level of planks.</summary>
    public static Model Scaffolding { get; } = Model.Create(mesh =>
    {
        const int PolesPerSide = 4;
        const float PoleSpacing = 2.9f;
        const float PoleHeight = 7;
        const float Depth = 1;
        const float PlankHeight = 3.25f;
        const float RailingHeight = 4.6f;
        const float Width = 24;
        mesh.Paint = SiteModels.Steel.Mix(Palette.Milk, .35f);
        for (int i = -PolesPerSide; i <= PolesPerSide; i++)
            foreach (float z in stackalloc[] { 0, Depth })
                mesh.AddTube(radius: .06f, segments: 6, new(i * PoleSpacing, 0, z), new(i * PoleSpacing, PoleHeight, z));
        // Every third section has a diagonal brace.
        for (int i = -PolesPerSide; i < PolesPerSide; i += 3)
            mesh.AddTube(radius: .04f, segments: 6, new(i * PoleSpacing, .4f, Depth), new((i + 1) * PoleSpacing, 3.2f, Depth));
        mesh.AddTube(radius: .05f, segments: 6, new(-Width / 2, RailingHeight, 0), new(Width / 2, RailingHeight, 0));
        mesh.SetPaint(Palette.Straw).AddStandingBox(0, PlankHeight, Depth / 2, new(Width, .24f, 1.2f), edgeRadius: .04f, steps: 1);
    });

    /// <summary>3D model of planks above the lunch scene. They are off-screen, but sunlight falls through the gaps between them.</summary>
    public static Model OverheadPlanks { get; } = Model.Create(mesh =>
    {
        const float PlankSpacing = 3.4f;
        mesh.Paint = Palette.Straw;
        for (int row = 0; row < 5; row++)
        {
            float rowOffset = row * 3.1f % PlankSpacing;
            for (int i = -3; i < 3; i++)
                mesh.AddBox((i + .5f) * PlankSpacing + rowOffset, 0, -1.2f + row * 1.1f, new(2.2f, .1f, .75f), edgeRadius: .03f, steps: 1);
        }
    });
}
