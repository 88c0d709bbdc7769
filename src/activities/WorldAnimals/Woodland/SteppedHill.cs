namespace Mobbi.WorldAnimals;

/// <summary>
/// 3D model of a hill in the autumn woods, with steps on both sides, numbered from left to right. The first and the last step are on the
/// ground. Sizes are in units.
/// </summary>
static class SteppedHill
{
    public const int TopStep = 6;
    public const int LastStep = 2 * TopStep;

    const float StepWidth = .8f;
    const float StepHeight = .5f;
    const float FrontZ = -.62f;
    const float BackZ = 1.3f;

    /// <summary>Z coordinate of the first and the last step, which are on the ground in front of the hill.</summary>
    const float GroundStepZ = -1.1f;

    static readonly Colour earth = WoodlandToys.Earth;
    static readonly Colour moss = new(0xB9A83E);

    public static readonly Model Model = Model.Create(static mesh =>
    {
        for (int step = 1; step < LastStep; step++)
            using (mesh.PushTransform(GetStepPosition(step).X, 0, 0))
                DrawStep(mesh, step);
    });

    /// <summary>Returns the height of a step, in steps above the ground.</summary>
    public static int GetLevel(int step) => TopStep - Math.Abs(step - TopStep);

    public static Vector3 GetStepPosition(int step)
    {
        int level = GetLevel(step);
        return new((step - TopStep) * StepWidth, level * StepHeight, level == 0 ? GroundStepZ : 0);
    }

    /// <summary>Draws a step: a column of earth with moss on top and pebbles in front.</summary>
    static void DrawStep(MeshBuilder mesh, int step)
    {
        const float Depth = BackZ - FrontZ;
        const float CentreZ = (FrontZ + BackZ) / 2;
        const float MossHeight = .16f;
        float top = GetLevel(step) * StepHeight;
        mesh.Paint = earth.Mix(Palette.Cocoa, .12f * (step % 3)).WithGloss(.1f);
        mesh.AddStandingBox(0, -.2f, CentreZ, new(StepWidth + .02f, top + .08f, Depth), edgeRadius: .1f);
        mesh.Paint = moss.Mix(WoodlandToys.Amber, .2f + .25f * (step % 2)).WithGloss(.15f);
        mesh.AddStandingBox(0, top - MossHeight, CentreZ - .05f, new(StepWidth + .08f, MossHeight, Depth + .12f), edgeRadius: .07f);
        mesh.Paint = earth.Mix(Palette.Milk, .3f).WithGloss(.1f);
        for (float y = .25f; y < top - .35f; y += .5f)
            mesh.AddSphere(new(.22f * MathF.Sin(step * 3 + y * 7), y, FrontZ), new Vector3(.13f, .08f, .06f), detail: 4);
    }
}
