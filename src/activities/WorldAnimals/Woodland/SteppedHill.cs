namespace Mobbi.WorldAnimals;

/// <summary>
/// Model of a hill in the autumn woods, with steps on both sides. A trail of numbered spots leads over it: one on each step, and one on the
/// ground at each end. Sizes are in units.
/// </summary>
static class SteppedHill
{
    public const int TopSpot = 6;
    public const int LastSpot = 2 * TopSpot;

    const float StepWidth = .8f;
    const float StepHeight = .5f;
    const float FrontZ = -.62f;
    const float BackZ = 1.3f;

    /// <summary>Z coordinate of the trail's first and last spot, which are on the ground in front of the hill.</summary>
    const float GroundSpotZ = -1.1f;

    static readonly Colour earth = WoodlandToys.Earth;
    static readonly Colour moss = new(0xB9A83E);

    public static readonly Model Model = Model.Create(static mesh =>
    {
        for (int spot = 1; spot < LastSpot; spot++)
            using (mesh.PushTransform(GetSpotPosition(spot).X, 0, 0))
                DrawStep(mesh, spot);
    });

    /// <summary>Returns the height of a spot on the trail, in steps above the ground.</summary>
    public static int GetLevel(int spot) => TopSpot - Math.Abs(spot - TopSpot);

    public static Vector3 GetSpotPosition(int spot)
    {
        int level = GetLevel(spot);
        return new((spot - TopSpot) * StepWidth, level * StepHeight, level == 0 ? GroundSpotZ : 0);
    }

    /// <summary>Adds the step below a spot to the mesh: a column of earth with moss on top and pebbles in front.</summary>
    static void DrawStep(MeshBuilder mesh, int spot)
    {
        const float Depth = BackZ - FrontZ;
        const float CentreZ = (FrontZ + BackZ) / 2;
        const float MossHeight = .16f;
        float top = GetLevel(spot) * StepHeight;
        mesh.Paint = earth.Mix(Palette.Cocoa, .12f * (spot % 3)).WithGloss(.1f);
        mesh.AddStandingBox(0, -.2f, CentreZ, new(StepWidth + .02f, top + .08f, Depth), edgeRadius: .1f);
        mesh.Paint = moss.Mix(WoodlandToys.Amber, .2f + .25f * (spot % 2)).WithGloss(.15f);
        mesh.AddStandingBox(0, top - MossHeight, CentreZ - .05f, new(StepWidth + .08f, MossHeight, Depth + .12f), edgeRadius: .07f);
        mesh.Paint = earth.Mix(Palette.Milk, .3f).WithGloss(.1f);
        for (float y = .25f; y < top - .35f; y += .5f)
            mesh.AddSphere(new(.22f * MathF.Sin(spot * 3 + y * 7), y, FrontZ), new Vector3(.13f, .08f, .06f), detail: 4);
    }
}
