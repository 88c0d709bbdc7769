namespace Mobbi.SpringToLife;

/// <summary>3D models of the trunk and branches of the giant tree in the egg game.</summary>
static class GiantTree
{
    static readonly Colour paleBark = new(0xCF9C86);

    public static readonly Model Trunk = Model.Create(DrawTrunk);

    /// <summary>Creates the model of a thick branch between two points, sagging in the middle.</summary>
    public static Model CreateThickBranch(Vector3 from, Vector3 to, float thickness) => Model.Create(mesh =>
    {
        const float Sag = .35f;
        var middle = Vector3.Lerp(from, to, .5f).Add(y: -Sag);
        mesh.SetPaint(paleBark.WithGloss(.2f))
            .AddTaperedTube(startRadius: 1.15f * thickness, endRadius: .65f * thickness, segments: 12, from, middle, to);
    });

    /// <summary>Creates the model of a long branch that an egg rolls along into the nest, with blossom clusters hanging below it.</summary>
    /// <param name="inner">End of the branch's top surface at the nest.</param>
    /// <param name="outer">Far end of the branch's top surface.</param>
    public static Model CreateLongBranch(Vector2 inner, Vector2 outer) => Model.Create(mesh =>
    {
        mesh.SetPaint(BlossomTree.Bark.WithGloss(.25f)).AddTaperedTube(startRadius: .2f, endRadius: .42f, segments: 10,
            PointBelowSurface(0, depth: .25f), PointBelowSurface(.5f, depth: .34f), PointBelowSurface(1, depth: .45f));

        const int BlossomCount = 5;
        mesh.Paint = BlossomTree.Pink.WithGloss(.3f);
        for (int i = 1; i <= BlossomCount; i++)
        {
            using var _ = mesh.PushTransform(PointBelowSurface(i / (BlossomCount + 1f), depth: .95f));
            mesh.AddMetaballs([new(0, 0, .2f, .5f), new(.5f, .1f, .3f, .38f)], blendDistance: .15f, detail: 6);
        }

        Vector3 PointBelowSurface(float t, float depth) => new(Vector2.Lerp(inner, outer, t) - new Vector2(0, depth), 0);
    });

    static void DrawTrunk(MeshBuilder mesh)
    {
        mesh.Paint = paleBark.WithGloss(.15f);
        mesh.AddTaperedTube(startRadius: 2.9f, endRadius: 2, segments: 24,
            new(.4f, -12, 0), new(-.4f, 4, 0), new(.3f, 18, 0), new(-.2f, 36, 0));

        // Draw the grooves in the bark.
        mesh.Paint = paleBark.Mix(BlossomTree.Bark, .22f).WithGloss(.1f);
        for (int i = 0; i < 13; i++)
        {
            float x = 1.5f * MathF.Sin(i * 2.1f);
            float y = -6 + i * 2.9f;
            mesh.AddTube(radius: .09f, segments: 6, new(x - .15f, y, -2.35f), new(x + .1f, y + .8f, -2.42f), new(x, y + 1.7f, -2.3f));
        }
    }
}
