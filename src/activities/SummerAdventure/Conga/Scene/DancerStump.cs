namespace Mobbi.SummerAdventure;

/// <summary>Tree stump with a spot for one dancer. It stands in the river, because dancers run off-screen in front of it.</summary>
static class DancerStump
{
    /// <summary>Z coordinate of the stump and of the leaf slide next to it.</summary>
    public const float Z = -1.9f;

    const float X = -4.3f;
    const float Height = .78f;

    static readonly Model model = Model.Create(static mesh =>
    {
        mesh.SetPaint(JungleTree.Bark.Mix(Palette.Straw, .2f).WithGloss(.25f))
            .AddRevolved(segments: 22, edgeRadius: .08f, new(0, 0), new(.82f, 0), new(.62f, .25f), new(.58f, Height), new(0, Height));
        mesh.SetPaint(new Colour(0xF7C98A).WithGloss(.3f)).AddRevolved(new(0, Height - .01f, 0), segments: 22, edgeRadius: .01f,
            new(0, 0), new(.46f, 0), new(.46f, .02f), new(0, .02f));
        // Small plants around the foot of the stump.
        mesh.SetPaint(JungleTree.Leaves.Mix(Palette.Lime, .35f).WithGloss(.3f));
        foreach (var direction in Angle.Directions(5, startAngle: 200))
            mesh.AddSphere(new(direction.X * .7f, .08f, direction.Y * .7f), new Vector3(.25f, .13f, .2f), detail: 4);
    });

    /// <summary>Adds the stump and returns the attach point on top of it.</summary>
    public static AttachPoint AddStump(this SubScene scene)
    {
        scene.Add("Stump", new(X, 0, Z)).AddRenderer(model);
        var stump = scene.AddAttachPoint<AttachPoint>("Top of the stump", new(X, Height, Z), isSeat: false);
        // The snap distance is larger than usual, because a dancer released next to the stump or above it would fall through it.
        stump.snapDistance = .16f;
        return stump;
    }
}
