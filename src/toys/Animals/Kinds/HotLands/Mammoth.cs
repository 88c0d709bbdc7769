using static Toybox.Toys.Animals.AnimalColours;
using static Toybox.Toys.Animals.AnimalParts;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the mammoth model: an elephant with fur and longer tusks.</summary>
static class Mammoth
{
    static readonly ExtraPart tusks = CreateHorns(Cream, baseRadius: .15f, tipRadius: .06f,
        new(.44f, -.4f, .8f), new(.7f, -.86f, 1.1f), new(.7f, -.98f, 1.56f), new(.46f, -.7f, 1.92f), new(.3f, -.36f, 1.98f));
    static readonly Shape headFur = CreateWool(new(.66f, .52f, .66f), 9, .38f).At(0, .86f, -.06f);
    static readonly Shape backFur = CreateWool(new(1.08f, .5f, 1.2f), 26, .4f).At(0, .56f, 0);

    internal static readonly Quadruped Plan = Elephant.Plan with
    {
        TailTipColour = new(0x5A3826),
        BodyColour = new(0x8A5A3C),
        FootColour = new(0xD8B48C),
        Head = Elephant.Plan.Head with { EarSize = .62f, InnerEarColour = new(0xD89A80) },
        Extras = [tusks, new(Joint.Head, headFur, new Colour(0x6E4630)), new(Joint.Body, backFur, new Colour(0x6E4630))],
    };
}
