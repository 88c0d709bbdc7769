namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the brown bear model.</summary>
static class Bear
{
    static readonly Colour belly = new(0xE0B27C);

    internal static readonly Biped Plan = new()
    {
        Body = new(.78f, .84f, .7f),
        LegLength = .34f,
        LegThickness = .3f,
        ArmLength = .76f,
        ArmThickness = .23f,
        BodyColour = new(0x9A6238),
        BellyColour = belly,
        Head = new()
        {
            Size = .86f,
            SnoutSize = new(.42f, .32f, .34f),
            SnoutDrop = .26f,
            MuzzleColour = belly,
            Ear = Ear.Round,
            EarSize = .95f,
            InnerEarColour = belly,
        },
    };
}
