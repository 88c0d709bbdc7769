using static Toybox.Toys.Animals.BodyProportions;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the pterosaur model.</summary>
static class Pterosaur
{
    static readonly Colour crestColour = new(0xF2B84A);

    static readonly Shape headCrest =
        Sdf.CapsuleChain(radius: .26f, endRadius: .08f, new(0, .48f, -.3f), new(0, .78f, -.84f), new(0, .9f, -1.36f));

    internal static readonly Bird Plan = new()
    {
        Proportions = AdultOfSize(1.3f),
        Body = new(.4f, .42f, .48f),
        LegLength = .22f,
        LegThickness = .075f,
        NeckLength = .12f,
        NeckThickness = .6f,
        WingLength = 2.0f,
        BeakSize = new(.26f, .22f, .92f),
        TailEnd = new(0, -.02f, -.62f),
        BodyColour = new(0xE0765A),
        BellyColour = new(0xF8D2A8),
        WingColour = new(0xC85A48),
        BeakColour = crestColour,
        LegColour = new(0xC85A48),
        Head = new() { Size = .48f, EyeSize = .2f, CheekColour = new(0xF8B08A) },
        Extras = [new(Joint.Head, headCrest, crestColour.WithGloss(.4f))],
    };
}
