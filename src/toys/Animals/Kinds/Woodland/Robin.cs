namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the robin model.</summary>
static class Robin
{
    internal static readonly Bird Plan = Budgie.Plan with
    {
        TailEnd = new(0, .2f, -.58f),
        BodyColour = new(0x8A6A50),
        BellyColour = Palette.Poppy,
        WingColour = new(0x6A4E3A),
        BeakColour = new(0x4A3A34),
        Head = new() { Size = .42f, EyeSize = .21f, Pattern = [new(Sdf.Sphere(.74f).At(0, -.36f, .62f), Palette.Poppy)] },
        Extras = [],
    };
}
