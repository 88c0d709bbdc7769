namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the bat model.</summary>
static class Bat
{
    static readonly Colour fur = new(0x6A5480);

    internal static readonly Bug Plan = new()
    {
        Body = new(.34f, .38f, .32f),
        LegsPerSide = 1,
        HasFeelers = false,
        WingAngles = new(6, 4),
        DrawWing = new MembraneWing(.86f, new(0x9478B4), fur).Draw,
        BodyColour = fur,
        LimbColour = new(0x4A3A5C),
        WingColour = new(0x4A3A5C),
        FaceColour = fur,
        Head = new()
        {
            Size = .46f,
            Ear = Ear.Pointed,
            EarSize = 1.3f,
            InnerEarColour = new(0xB890C8),
            Pattern = [new(Sdf.Sphere(.42f).At(.3f, -.06f, .84f).Mirrored(), new Colour(0xB8A0CC))],
        },
    };
}
