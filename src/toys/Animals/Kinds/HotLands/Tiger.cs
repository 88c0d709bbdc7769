using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the tiger model.</summary>
static class Tiger
{
    static readonly Shape faceStripes = Sdf.SmoothUnion(blendDistance: 0,
        Sdf.Box(.07f, .2f, 1, cornerRadius: .05f).At(0, .92f, .3f),
        Sdf.Box(.07f, .16f, 1, cornerRadius: .05f).At(.24f, .9f, .3f).Mirrored(),
        CreateCheekStripe(y: -.06f),
        CreateCheekStripe(y: -.3f));
    static readonly Shape whiteCheeks = Sdf.Sphere(.4f).At(.56f, -.44f, .66f).Mirrored();

    internal static readonly Quadruped Plan = Lion.BigCat with
    {
        Tail = TailShape.Slim,
        TailTipColour = Ink,
        BodyColour = new(0xEE8A30),
        BellyColour = Snow,
        FootColour = Snow,
        Pattern = [new(Patterns.Stripes(spacing: .36f, fraction: .32f), Ink)],
        Head = Lion.BigCat.Head with
        {
            MuzzleColour = Snow,
            NoseColour = new(0xC8606E),
            Ear = Ear.Round,
            EarSize = .85f,
            Pattern = [new(faceStripes, Ink), new(whiteCheeks, Snow)],
        },
    };

    static Shape CreateCheekStripe(float y) => Sdf.Box(.3f, .05f, .34f, cornerRadius: .04f).At(1.02f, y, .3f).Mirrored();
}
