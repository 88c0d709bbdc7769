using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the koala model.</summary>
static class Koala
{
    static readonly Shape nose = Sdf.Ellipsoid(.2f, .3f, .16f).At(0, -.1f, 1.02f);

    internal static readonly Biped Plan = new()
    {
        Body = new(.56f, .58f, .52f),
        LegLength = .16f,
        LegThickness = .21f,
        ArmLength = .56f,
        ArmThickness = .16f,
        BodyColour = new(0x9CA4B4),
        BellyColour = Snow,
        Head = new()
        {
            Size = .7f,
            SnoutSize = new(.3f, .3f, .18f),
            SnoutDrop = .18f,
            HasChin = false,
            NoseColour = Ink,
            Ear = Ear.Round with { Direction = new(.9f, .46f, 0), Lean = new(0, 0, -52) },
            EarSize = 1.25f,
            InnerEarColour = new(0xF0C8D0),
        },
        Extras = [new(Joint.Head, nose, Ink.WithGloss(.6f))],
    };
}
