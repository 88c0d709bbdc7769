using static Toybox.Toys.Animals.AnimalParts;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the one-eyed alien model.</summary>
static class OneEyedAlien
{
    static readonly ExtraPart horns = CreateHorns(new Colour(0xF2A03C),
        baseRadius: .14f, tipRadius: .06f, new(.48f, .76f, 0), new(.74f, 1.0f, .02f), new(.72f, 1.34f, .06f));

    internal static readonly Biped Plan = Alien.Plan with
    {
        Body = new(.56f, .58f, .5f),
        LegLength = .14f,
        BodyColour = new(0x46B4D8),
        BellyColour = new(0xBCE8F4),
        FootColour = new(0x2A84B0),
        Head = new()
        {
            Size = .7f,
            SkullSize = new(1.04f, 1, .94f),
            SnoutSize = default,
            SnoutDrop = .42f,
            Nose = Nose.None,
            SmileWidth = 1.7f,
            EyeSize = .52f,
            EyeDirection = new(0, .24f, 1),
            IsOneEyed = true,
        },
        Extras = [horns],
    };
}
