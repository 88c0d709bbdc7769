using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the moose model.</summary>
static class Moose
{
    static readonly Shape antlers = Sdf.SmoothUnion(blendDistance: .06f,
        Sdf.Capsule(new(.4f, .74f, -.06f), new(.92f, .98f, -.1f), radius: .13f, endRadius: .14f),
        Sdf.Ellipsoid(.5f, .3f, .2f).Rotated(z: 24).At(1.2f, 1.2f, -.1f),
        CreateProng(root: new(.92f, 1.2f), tip: new(.9f, 1.62f)),
        CreateProng(root: new(1.2f, 1.3f), tip: new(1.26f, 1.76f)),
        CreateProng(root: new(1.46f, 1.3f), tip: new(1.62f, 1.7f))).Mirrored();

    internal static readonly Quadruped Plan = Deer.Plan with
    {
        Body = new(.62f, .62f, .86f),
        LegLength = .84f,
        LegThickness = .21f,
        NeckLength = .3f,
        NeckAngle = 42,
        BodyColour = new(0x7A5238),
        BellyColour = null,
        Pattern = [],
        Head = Deer.Plan.Head with
        {
            Size = .7f,
            SnoutSize = new(.5f, .44f, .64f),
            SnoutDrop = .46f,
            MuzzleColour = new(0xA87C58),
            Nose = Nose.Holes,
            NoseColour = new(0x54382A),
            EarSize = .85f,
        },
        Extras = [new(Joint.Head, antlers, Cream)],
    };

    static Shape CreateProng(Vector2 root, Vector2 tip) =>
        Sdf.Capsule(new(root, -.1f), new(tip, -.06f), radius: .1f, endRadius: .07f);
}
