namespace Mobbi.RacingCars;

/// <summary>3D model of a winners' podium with three steps. Each step shows its number between two stars.</summary>
static class WinnersPodium
{
    const float StepWidth = 4.35f;
    const float StepDepth = 6.7f;

    public static readonly Colour Gold = new(0xF5B93A);

    static readonly Colour violet = new(0x6A3FB0);
    static readonly Colour darkViolet = new(0x3A2470);

    /// <summary>X coordinate and height of each step, in order from first to third place.</summary>
    public static readonly (float X, float Height)[] Steps = [(0, 1.9f), (-4.5f, 1.25f), (4.5f, .8f)];

    public static readonly Model Model = Model.Create(static mesh =>
    {
        for (int i = 0; i < Steps.Length; i++)
        {
            var (x, height) = Steps[i];
            using (mesh.PushTransform(x, 0, 0)) AddStep(mesh, place: i + 1, height);
        }
    });

    /// <summary>Adds a podium step to the mesh, with its number and two stars on the front.</summary>
    static void AddStep(MeshBuilder mesh, int place, float height)
    {
        var colour = place == 1 ? violet : violet.Mix(darkViolet, .25f);
        mesh.SetPaint(colour).AddStandingBox(0, 0, StepDepth / 2, new(StepWidth, height, StepDepth), edgeRadius: .16f);
        mesh.SetPaint(Gold.WithGloss(1))
            .AddBox(0, height - .1f, StepDepth / 2, new(StepWidth + .12f, .16f, StepDepth + .12f), edgeRadius: .07f);
        mesh.SetPaint(Palette.Milk);
        using (mesh.PushTransform(0, .14f, -.06f)) mesh.AddGlyph((char)('0' + place), height - .42f, thickness: .14f);
        mesh.SetPaint(Gold);
        float starSize = MathF.Min(.42f, height * .3f);
        mesh.ForBothSides(1.35f, x =>
        {
            using (mesh.PushTransform(x, height / 2 - .05f, -.02f))
                mesh.AddExtruded(Symbols.CreateStar(mesh, starSize), thickness: .1f, edgeRadius: .04f);
        });
    }
}
