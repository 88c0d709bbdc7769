namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the beaver model.</summary>
static class Beaver
{
    internal static readonly Biped Plan = new()
    {
        Body = new(.52f, .52f, .48f),
        LegLength = .12f,
        LegThickness = .19f,
        ArmLength = .46f,
        ArmThickness = .13f,
        Tail = TailShape.Paddle,
        TailTipColour = null,
        BodyColour = new(0x8A5A36),
        BellyColour = new(0xC99868),
        FootColour = new(0x5A4038),
        Head = new()
        {
            Size = .6f,
            SnoutSize = new(.5f, .36f, .34f),
            SnoutDrop = .28f,
            MuzzleColour = new(0xC99868),
            HasTeeth = true,
            EyeSize = .19f,
            Ear = Ear.Small,
            EarSize = 1.1f,
        },
    };
}
