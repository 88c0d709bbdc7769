namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the spider model.</summary>
static class Spider
{
    static readonly Shape spots = Patterns.Dots(new(0, .42f, -.1f, .15f), new(.3f, .32f, .08f, .08f), new(.28f, .3f, -.26f, .08f))
        .Mirrored();

    internal static readonly Bug Plan = new()
    {
        Body = new(.46f, .44f, .48f),
        LegReach = .46f,
        HasFeelers = false,
        WingSize = default,
        BodyColour = new(0x6E5A9C),
        LimbColour = new(0x4E3E74),
        FaceColour = new(0x6E5A9C),
        Pattern = [new(spots, new Colour(0xB8A4E0))],
        Head = new() { Size = .42f, EyeSize = .22f, CheekColour = new(0xE88AA8) },
    };
}
