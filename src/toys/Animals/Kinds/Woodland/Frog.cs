namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the frog model.</summary>
static class Frog
{
    static readonly Colour belly = new(0xE4F0A8);

    static readonly Vector3 eyeBump = new(.58f, .62f, .2f);
    static readonly Shape eyeBumps = Sdf.Sphere(.36f).At(eyeBump).Mirrored();

    internal static readonly Quadruped Plan = new()
    {
        Body = new(.46f, .34f, .44f),
        LegLength = .16f,
        LegThickness = .12f,
        HaunchRadius = .27f,
        Tail = TailShape.Knob,
        BodyColour = new(0x6DBE45),
        BellyColour = belly,
        FootColour = new(0x4F9C36),
        Head = new()
        {
            Size = .54f,
            SkullSize = new(1.16f, .78f, .92f),
            SnoutSize = default,
            SnoutDrop = 0,
            ExtraShape = eyeBumps,
            CheekColour = new(0xF0A070),
            Nose = Nose.None,
            SmileWidth = 2.2f,
            EyeSize = .24f,
            EyeOrigin = eyeBump with { Y = .64f, Z = .24f },
            EyeDirection = new(.22f, .16f, 1),
            Pattern = [new(Sdf.Below(-.34f), belly)],
        },
    };
}
