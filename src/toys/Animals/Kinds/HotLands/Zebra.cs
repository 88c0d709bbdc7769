using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the zebra model: a horse with stripes.</summary>
static class Zebra
{
    const float NeckLength = .4f;

    static readonly Shape neckStripes = p => MathF.Abs(MathF.IEEERemainder(p.Y + .2f * p.Z, .26f)) - .055f;
    static readonly Shape faceStripes = Sdf.SmoothUnion(blendDistance: 0,
        CreateFaceStripe(x: .98f, y: .3f, halfLength: .34f),
        CreateFaceStripe(x: 1.02f, y: .02f, halfLength: .3f),
        CreateFaceStripe(x: .98f, y: -.26f, halfLength: .3f));

    internal static readonly Quadruped Plan = Horse.Plan with
    {
        LegLength = .7f,
        NeckLength = NeckLength,
        TailTipColour = Ink,
        BodyColour = Snow,
        FootColour = Ink,
        Pattern = [new(Patterns.Stripes(.4f), Ink)],
        NeckPattern = [new(neckStripes, Ink)],
        Head = Horse.Plan.Head with { MuzzleColour = Ink, NoseColour = new(0x8A8490), Pattern = [new(faceStripes, Ink)] },
        Extras = Horse.CreateMane(Ink, NeckLength),
    };

    static Shape CreateFaceStripe(float x, float y, float halfLength) =>
        Sdf.Box(halfLength, .06f, .4f, cornerRadius: .05f).At(x, y, .2f).Mirrored();
}
