namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the chameleon model.</summary>
static class Chameleon
{
    static readonly Shape rolledTail = Sdf.CapsuleChain(radius: .17f, endRadius: .06f, default,
        new(0, .02f, -.36f), new(0, .22f, -.6f), new(0, .52f, -.58f), new(0, .6f, -.34f), new(0, .42f, -.26f), new(0, .32f, -.4f));
    static readonly Shape eyeTurretsAndCrest = Sdf.SmoothUnion(blendDistance: .1f,
        Sdf.Sphere(.38f).At(.64f, .16f, .38f).Mirrored(),
        Sdf.Ellipsoid(.2f, .5f, .6f).At(0, .74f, -.34f));

    internal static readonly Quadruped Plan = new()
    {
        Body = new(.34f, .42f, .56f),
        LegLength = .28f,
        LegThickness = .12f,
        Tail = new(rolledTail),
        BodyColour = new(0x4FB88A),
        FootColour = new(0x3A9A78),
        Pattern = [new(Patterns.Bands(spacing: .3f, fraction: .34f), Palette.Honey)],
        Head = new()
        {
            Size = .52f,
            SkullSize = new(.9f, .9f, 1),
            SnoutSize = new(.52f, .38f, .46f),
            SnoutDrop = .28f,
            ExtraShape = eyeTurretsAndCrest,
            Nose = Nose.Holes,
            NoseColour = new(0x2F7A60),
            EyeSize = .19f,
            EyeOrigin = new(.66f, .16f, .4f),
            EyeDirection = new(.64f, .1f, .8f),
        },
    };
}
