using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shapes and colours of the 3D model of the zebra: a horse with stripes.</summary>
static class Zebra
{
    const float NeckLength = .4f;

    static readonly Shape neckStripes = p => MathF.Abs(MathF.IEEERemainder(p.Y + .2f * p.Z, .26f)) - .055f;
    static readonly Shape faceStripes = Sdf.SmoothUnion(blendDistance: 0,
        Sdf.Box(.34f, .06f, .4f, cornerRadius: .05f).At(.98f, .3f, .2f).Mirrored(),
        Sdf.Box(.3f, .06f, .4f, cornerRadius: .05f).At(1.02f, .02f, .2f).Mirrored(),
        Sdf.Box(.3f, .06f, .4f, cornerRadius: .05f).At(.98f, -.26f, .2f).Mirrored());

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
}
