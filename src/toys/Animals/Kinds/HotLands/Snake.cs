namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the snake model.</summary>
static class Snake
{
    static readonly Shape spots = Sdf.Ellipsoid(.13f, .2f, .13f).At(0, .22f, -.12f)
        .UnionWith(blendDistance: 0, Sdf.Ellipsoid(.11f, .2f, .11f).At(0, .22f, -.42f));

    internal static readonly SerpentineBody Plan = new()
    {
        SegmentRadii = [.22f, .24f, .21f, .15f],
        HeightRatio = 1,
        LengthFactor = 2.1f,
        BendAngles = [38, -80, 84, -76],
        NeckLength = .4f,
        BodyColour = new(0x8CC84B),
        BellyColour = new(0xF2EFA6),
        SecondColour = new(0x8CC84B),
        Pattern = [new(spots, new Colour(0x3F8A3C))],
        Head = new()
        {
            Size = .44f,
            SkullSize = new(1.08f, .82f, 1),
            SnoutSize = new(.7f, .44f, .4f),
            SnoutDrop = .16f,
            CheekColour = new(0xF0A070),
            Nose = Nose.Holes,
            NoseColour = new(0x4F8A2C),
            EyeSize = .24f,
            EyeDirection = new(.52f, .34f, .8f),
        },
        Extras = [new(Joint.Head, DrawForkedTongue)],
    };

    static void DrawForkedTongue(MeshBuilder mesh)
    {
        Vector3 mouth = new(0, -.34f, 1.2f);
        Vector3 fork = new(0, -.44f, 1.5f);
        mesh.Paint = Palette.Poppy;
        mesh.AddTube(radius: .05f, segments: 5, mouth, fork + new Vector3(0, 0, .02f));
        mesh.ForBothSides(.14f, x => mesh.AddTube(radius: .04f, segments: 5, fork, new(x, -.42f, 1.72f)));
    }
}
