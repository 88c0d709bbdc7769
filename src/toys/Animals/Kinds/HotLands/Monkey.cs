namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the monkey model.</summary>
static class Monkey
{
    static readonly Colour skin = new(0xF0C493);

    internal static readonly Biped Plan = new()
    {
        Body = new(.46f, .52f, .42f),
        LegLength = .34f,
        LegThickness = .16f,
        ArmLength = .8f,
        ArmThickness = .125f,
        Tail = TailShape.Slim,
        BodyColour = new(0x8A5634),
        BellyColour = skin,
        FootColour = skin,
        Head = new()
        {
            Size = .66f,
            SnoutSize = new(.52f, .36f, .26f),
            SnoutDrop = .36f,
            MuzzleColour = skin,
            Ear = Ear.Round with { Direction = new(1, .06f, -.05f), Lean = new(0, 0, -84) },
            EarSize = .95f,
            InnerEarColour = skin,
            Pattern = [new(Sdf.Sphere(.44f).At(.36f, .14f, .8f).Mirrored(), skin)],
        },
    };
}
