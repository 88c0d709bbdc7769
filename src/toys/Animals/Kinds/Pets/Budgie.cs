namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the budgerigar model.</summary>
static class Budgie
{
    static readonly Shape headFeathers =
        Sdf.CapsuleChain(radius: .12f, endRadius: .05f, new(0, .86f, .1f), new(0, 1.12f, -.02f), new(0, 1.22f, -.24f));

    internal static readonly Bird Plan = new()
    {
        Body = new(.34f, .38f, .36f),
        LegLength = .12f,
        NeckLength = .02f,
        BeakSize = new(.24f, .22f, .3f),
        TailEnd = new(0, .02f, -.62f),
        BodyColour = Palette.Honey,
        BellyColour = new(0xFFE88A),
        WingColour = Palette.Carrot,
        BeakColour = Palette.Carrot,
        Head = new() { Size = .42f, EyeSize = .21f },
        Extras = [new(Joint.Head, headFeathers, Palette.Honey)],
    };
}
