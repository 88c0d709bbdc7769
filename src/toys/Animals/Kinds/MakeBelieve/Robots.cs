namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shapes and colours of the 3D models of the robots.</summary>
static class Robots
{
    internal static readonly Robot Bolt = new() { BodyColour = Palette.Lagoon };

    internal static readonly Robot Wheeler = new()
    {
        BodySize = new(.44f, .4f, .38f),
        HeadSize = new(.6f, .52f, .48f),
        Roundness = .95f,
        HasWheels = true,
        BodyColour = Palette.Poppy,
        TrimColour = Palette.Sky,
        Badge = Badge.Heart,
    };

    internal static readonly Robot Tall = new()
    {
        LegLength = .8f,
        ArmLength = .86f,
        BodySize = new(.36f, .5f, .34f),
        HeadSize = new(.52f, .44f, .42f),
        Roundness = .25f,
        BodyColour = Palette.Honey,
        TrimColour = Palette.Poppy,
        Badge = Badge.Star,
    };

    internal static readonly Robot Tiny = new()
    {
        LegLength = .12f,
        ArmLength = .4f,
        BodySize = new(.34f, .22f, .32f),
        HeadSize = new(.52f, .42f, .42f),
        Roundness = 1,
        BodyColour = Palette.Lime,
        TrimColour = Palette.Carrot,
        Badge = Badge.Buttons,
    };
}
