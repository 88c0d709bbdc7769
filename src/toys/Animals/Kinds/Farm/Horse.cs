using static Toybox.Toys.Animals.AnimalColours;
using static Toybox.Toys.Animals.BodyProportions;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shapes and colours of the horse and foal models. The pony, donkey, zebra and unicorn models are based on the horse.</summary>
static class Horse
{
    const float NeckLength = .5f;

    internal static readonly Quadruped Plan = new()
    {
        Body = new(.58f, .6f, .94f),
        LegLength = .82f,
        LegThickness = .24f,
        NeckLength = NeckLength,
        NeckAngle = 34,
        Tail = TailShape.Flowing,
        TailTipColour = Bark,
        BodyColour = new(0xB06A3A),
        FootColour = Bark,
        Head = new()
        {
            Size = .7f,
            SnoutSize = new(.54f, .46f, .62f),
            SnoutDrop = .44f,
            MuzzleColour = new(0xEBD0AA),
            Nose = Nose.Holes,
            NoseColour = new(0x6E4630),
            Ear = Ear.Horse,
        },
        Extras = CreateMane(Bark, NeckLength),
    };

    internal static readonly Quadruped Foal = Plan with { Proportions = Young, BodyColour = new(0xC98A54) };

    /// <summary>Creates a horse's mane: a crest down the neck and a forelock.</summary>
    /// <param name="neckLength">Neck length, in peg spacings.</param>
    internal static ExtraPart[] CreateMane(Colour colour, float neckLength)
    {
        var crest = Sdf.CapsuleChain(radius: .2f, endRadius: .18f,
            new(0, .06f, -.46f), new(0, neckLength * .8f, -.26f), new(0, neckLength + .24f, -.06f));
        var forelock = Sdf.CapsuleChain(radius: .27f, endRadius: .18f,
            new(0, .2f, -.86f), new(0, .84f, -.5f), new(0, .98f, .14f), new(.04f, .66f, .66f));
        return [new(Joint.Neck, crest, colour), new(Joint.Head, forelock, colour)];
    }
}
