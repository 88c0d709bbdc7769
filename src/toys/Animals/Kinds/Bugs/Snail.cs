namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the snail model.</summary>
static class Snail
{
    static readonly Vector3 eyeCentre = new(.5f, 1.24f, .16f);

    static readonly Shape eyeStalks = Sdf.SmoothUnion(blendDistance: .06f,
        Sdf.Capsule(new(.32f, .5f, .06f), eyeCentre - new Vector3(0, .08f, .02f), radius: .17f, endRadius: .17f),
        Sdf.Sphere(.33f).At(eyeCentre)).Mirrored();

    internal static readonly SerpentineBody Plan = new()
    {
        SegmentRadii = [.26f, .26f, .2f, .11f],
        HeightRatio = .72f,
        NeckLength = .26f,
        BodyColour = new(0xE9C08A),
        BellyColour = new(0xFBE6C4),
        Head = new()
        {
            SnoutSize = default,
            Nose = Nose.None,
            SmileWidth = 1.8f,
            Size = .36f,
            SnoutDrop = .26f,
            ExtraShape = eyeStalks,
            CheekColour = new(0xF09A80),
            EyeSize = .24f,
            EyeOrigin = eyeCentre,
            EyeDirection = new(.1f, .06f, 1),
        },
        Extras = [new(Joint.Body, DrawShell)],
    };

    /// <summary>Draws a snail shell: a ball with a spiral tube on each side.</summary>
    static void DrawShell(MeshBuilder mesh)
    {
        const int Steps = 26;
        using var _ = mesh.PushTransform(0, .46f, -.3f);
        mesh.Paint = new Colour(0xC8643C).WithGloss(.6f);
        mesh.AddSphere(default, radii: new(.25f, .4f, .4f), detail: 5);
        foreach (float side in stackalloc[] { -1f, 1f })
        {
            mesh.Paint = new Colour(0xE8924A).WithGloss(.6f);
            mesh.AddTaperedTube(startRadius: .165f, endRadius: .05f, segments: 8,
                [.. Enumerable.Range(0, Steps).Select(i => GetCoilPoint(side, i / (Steps - 1f)))]);
        }
    }

    // Returns a point on the spiral at one side of a snail's shell. The spiral narrows towards its centre.
    static Vector3 GetCoilPoint(float side, float progress)
    {
        float radius = .4f * (1 - progress * .94f);
        var position = Angle.Direction(-60 - 760 * progress) * radius;
        return new(side * (.08f + .17f * progress), position.Y, position.X);
    }
}
