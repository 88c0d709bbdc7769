namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the jellyfish model.</summary>
static class Jellyfish
{
    static readonly Shape spots = Patterns.Dots(new(.3f, .7f, .42f, .13f), new(.62f, .5f, .1f, .12f), new(0, .84f, .1f, .14f))
        .Mirrored();

    internal static readonly TentacledBody Plan = new()
    {
        ArmLength = .85f,
        ArmThickness = .1f,
        HasHangingArms = true,
        BodyColour = new(0xB08AE0),
        Head = new()
        {
            Size = .66f,
            SkullSize = new(1.12f, .84f, 1.05f),
            SnoutSize = default,
            SnoutDrop = .24f,
            CheekColour = new(0xF08AB8),
            Nose = Nose.None,
            EyeSize = .19f,
            EyeDirection = new(.42f, -.02f, .92f),
            Pattern = [new(spots, new Colour(0xE0C8FF).WithGloss(.5f))],
        },
    };
}
