namespace Mobbi.MarketFair;

/// <summary>3D models for the parts of a large brass balance scale with a dial, in toy units.</summary>
static class ScalesToys
{
    /// <summary>Height of the scale's beam above the ground, in toy units.</summary>
    public const float BeamHeight = 3.9f;

    /// <summary>Height of the dial's centre above the ground, in toy units.</summary>
    public const float DialHeight = 2;

    /// <summary>Horizontal distance from the centre of the beam to each pan, in toy units.</summary>
    public const float PanOffset = 3.1f;

    static readonly Colour brass = new(0xE7B23C);
    static readonly Colour dark = new(0xA86F22);

    public static readonly Model Body = Model.Create(static mesh =>
    {
        mesh.SetPaint(dark).AddStandingBox(0, 0, 0, new(4.6f, .4f, 2.8f), edgeRadius: .15f);
        mesh.SetPaint(brass.WithGloss(.9f))
            .AddExtruded(mesh.RoundedOutline(.5f, new(-2, .3f), new(2, .3f), new(1.5f, 3.5f), new(-1.5f, 3.5f)), thickness: 2,
                edgeRadius: .2f);
        mesh.AddTube(radius: .34f, segments: 14, new(0, 3.3f, 0), new(0, BeamHeight - .1f, 0));
        AddDial(mesh);
    });

    public static readonly Model Needle = Model.Create(static mesh =>
    {
        Vector2[] pointer = [new(-.15f, -.25f), new(.15f, -.25f), new(.03f, 1.16f), new(-.03f, 1.16f)];
        mesh.SetPaint(Palette.Poppy).AddExtruded(mesh.RoundedOutline(.06f, pointer), thickness: .1f, edgeRadius: .03f);
        mesh.SetPaint(brass).AddUprightDisc(radius: .24f, thickness: .16f, edgeRadius: .05f, segments: 20);
    });

    public static readonly Model Beam = Model.Create(static mesh =>
    {
        mesh.SetPaint(brass.WithGloss(.9f)).AddBox(0, -.14f, 0, new(10, .28f, 1.3f), edgeRadius: .12f, steps: 3);
        AddPan(mesh, -PanOffset, Palette.Lagoon);
        AddPan(mesh, PanOffset, Palette.Poppy);
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, 0, -.7f), radius: .26f, detail: 5);
    });

    static void AddPan(MeshBuilder mesh, float x, Colour colour)
    {
        mesh.SetPaint(colour).AddStandingBox(x, -.02f, 0, new(3.5f, .16f, 2.8f), edgeRadius: .07f);
        mesh.SetPaint(dark)
            .AddRevolved(new(x, -.4f, 0), segments: 20, edgeRadius: .05f, new(0, 0), new(.5f, .1f), new(.7f, .3f), new(0, .3f));
    }

    static void AddDial(MeshBuilder mesh)
    {
        using var frame = mesh.PushTransform(0, DialHeight, -1);
        mesh.SetPaint(dark).AddUprightDisc(radius: 1.62f, thickness: .2f, edgeRadius: .08f, segments: 40);
        using var face = mesh.PushTransform(0, 0, -.14f);
        mesh.SetPaint(Palette.Milk.WithGloss(.4f)).AddUprightDisc(radius: 1.42f, thickness: .1f, edgeRadius: .03f, segments: 40);
        // The sectors for too light, balanced and too heavy.
        AddSector(from: 106, to: 160, Palette.Sky);
        AddSector(from: 76, to: 104, Palette.Leaf);
        AddSector(from: 20, to: 74, Palette.Carrot);

        void AddSector(float from, float to, Colour colour)
        {
            using var _ = mesh.PushTransform(0, 0, -.08f);
            var corners = Angle.RingSector(inner: .92f, outer: 1.26f, from, to, mesh.GetStepCount(10, min: 4));
            mesh.SetPaint(colour).AddExtruded(mesh.RoundedOutline(.04f, corners), thickness: .06f, edgeRadius: .02f);
        }
    }
}
