using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the hamster model.</summary>
static class Hamster
{
    static readonly Shape cheeks = Sdf.Sphere(.44f).At(.54f, -.32f, .4f).Mirrored();

    internal static readonly Biped Plan = new()
    {
        Body = new(.42f, .4f, .38f),
        LegLength = .06f,
        LegThickness = .13f,
        ArmLength = .34f,
        ArmThickness = .085f,
        Tail = new(Sdf.Sphere(.06f).At(0, 0, -.02f), TailShape.Everywhere),
        TailTipColour = Pink,
        BodyColour = new(0xE0A25A),
        BellyColour = Snow,
        FootColour = Pink,
        Head = new()
        {
            Size = .5f,
            SkullSize = new(1.08f, .92f, .92f),
            SnoutSize = new(.36f, .24f, .22f),
            SnoutDrop = .24f,
            ExtraShape = cheeks,
            MuzzleColour = Snow,
            NoseColour = Pink,
            EyeSize = .2f,
            Ear = Ear.Small,
            EarSize = 1.2f,
            Pattern = [new(Sdf.Sphere(.5f).At(.6f, -.44f, .56f).Mirrored(), Snow)],
        },
    };
}
