using static Toybox.Toys.Animals.AnimalColours;
using static Toybox.Toys.Animals.AnimalParts;
using static Toybox.Toys.Animals.BodyProportions;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shapes and colours of the adult and young Tyrannosaurus rex models.</summary>
static class TyrannosaurusRex
{
    static readonly Colour spikeColour = new(0xF08A3C);

    static readonly Shape headSpikes =
        CreateRidge(3, from: new(0, .92f, .1f), to: new(0, .56f, -.82f), size: new(.12f, .2f, .19f));
    static readonly Shape backSpikes = CreateRidge(4,
        from: new(0, 1.2f, -.42f), to: new(0, .34f, -.68f), size: new(.09f, .15f, .16f));
    static readonly Shape tailSpikes = CreateRidge(3,
        from: new(0, .26f, -.44f), to: new(0, .02f, -.98f), size: new(.08f, .12f, .12f), lastScale: .7f);
    static readonly Shape upperTeeth =
        Sdf.SmoothUnion(blendDistance: 0, CreateTooth(.26f, -.44f, 1.5f), CreateTooth(.48f, -.34f, 1.32f)).Mirrored();

    internal static readonly Biped Plan = new()
    {
        Proportions = AdultOfSize(1.4f),
        Body = new(.62f, .72f, .6f),
        ShoulderTaper = .7f,
        LegLength = .34f,
        LegThickness = .28f,
        FootLength = 1.7f,
        ArmLength = .4f,
        ArmThickness = .11f,
        Tail = TailShape.Tapered,
        BodyColour = new(0x6CB84C),
        BellyColour = new(0xE8EFA0),
        FootColour = new(0x4E9A3C),
        Head = new()
        {
            Size = .78f,
            SkullSize = new(.98f, .9f, .98f),
            SnoutSize = new(.64f, .42f, .66f),
            SnoutDrop = .24f,
            CheekColour = new(0xF0A070),
            Nose = Nose.Holes,
            NoseColour = new(0x3F7A30),
            EyeSize = .18f,
            EyeDirection = new(.62f, .26f, .78f),
        },
        Extras =
        [
            new(Joint.Head, headSpikes, spikeColour),
            new(Joint.Body, backSpikes, spikeColour),
            new(Joint.Tail, tailSpikes, spikeColour),
            new(Joint.Head, upperTeeth, Snow),
        ],
    };

    internal static readonly Biped Baby = Plan with { Proportions = YoungOfSize(1.2f), BodyColour = new(0x9AD06A) };

    static Shape CreateTooth(float x, float y, float z) => Sdf.Ellipsoid(.075f, .12f, .075f).At(x, y, z);
}
