namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the rooster model, with long tail feathers.</summary>
static class Rooster
{
    static readonly Shape sickleFeather = Sdf.CapsuleChain(radius: .13f, endRadius: .07f,
        new(0, .3f, -.5f), new(0, .78f, -.78f), new(0, .82f, -1.08f), new(0, .6f, -1.22f));
    static readonly Shape sideFeathers = Sdf.CapsuleChain(radius: .12f, endRadius: .07f,
        new(.08f, .24f, -.5f), new(.16f, .58f, -.82f), new(.17f, .5f, -1.06f)).Mirrored();
    static readonly Shape tailFeathers = Sdf.SmoothUnion(blendDistance: .03f, sickleFeather, sideFeathers);

    internal static readonly Bird Plan = new()
    {
        Body = new(.46f, .48f, .52f),
        NeckLength = .16f,
        BodyColour = new(0xC9602E),
        BellyColour = new(0xE89A3C),
        WingColour = new(0x8A3A26),
        BeakColour = Palette.Honey,
        Head = new() { Size = .42f, EyeSize = .2f },
        Extras = [.. Hen.CreateComb(1.15f), new(Joint.Body, tailFeathers, Palette.Pine)],
    };
}
