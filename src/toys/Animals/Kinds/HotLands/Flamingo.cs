namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the flamingo model.</summary>
static class Flamingo
{
    internal static readonly Bird Plan = new()
    {
        Body = new(.48f, .46f, .56f),
        LegLength = .86f,
        LegThickness = .075f,
        NeckLength = .78f,
        NeckThickness = .42f,
        BeakSize = new(.26f, .24f, .4f),
        BeakHook = .36f,
        TailEnd = new(0, .16f, -.62f),
        BodyColour = new(0xF58CA0),
        WingColour = new(0xE86A88),
        BeakColour = new(0x46404C),
        LegColour = new(0xE86A88),
        Head = new() { Size = .46f, EyeSize = .2f },
    };
}
