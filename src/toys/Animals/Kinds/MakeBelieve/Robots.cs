namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shapes and colours of the robot models.</summary>
static class Robots
{
    internal static readonly Robot Bolt = new() { BodyColour = Palette.Lagoon };

    internal static readonly Robot Wheeler = new()
    {
        BodyExtents = new(.44f, .4f, .38f),
        HeadExtents = new(.6f, .52f, .48f),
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
        BodyExtents = new(.36f, .5f, .34f),
        HeadExtents = new(.52f, .44f, .42f),
        Roundness = .25f,
        BodyColour = Palette.Honey,
        TrimColour = Palette.Poppy,
        Badge = Badge.Star,
    };

    internal static readonly Robot Tiny = new()
    {
        LegLength = .12f,
        ArmLength = .4f,
        BodyExtents = new(.34f, .22f, .32f),
        HeadExtents = new(.52f, .42f, .42f),
        Roundness = 1,
        BodyColour = Palette.Lime,
        TrimColour = Palette.Carrot,
        Badge = Badge.Buttons,
    };
}
