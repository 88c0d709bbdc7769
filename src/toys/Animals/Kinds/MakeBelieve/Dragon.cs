using static Toybox.Toys.Animals.AnimalColours;
using static Toybox.Toys.Animals.AnimalParts;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the dragon model.</summary>
static class Dragon
{
    static readonly Colour orange = new(0xF2A03C);

    static readonly ExtraPart horns = CreateHorns(Cream, baseRadius: .14f, tipRadius: .05f,
        new(.32f, .76f, -.02f), new(.42f, 1.1f, -.14f), new(.38f, 1.4f, -.02f));
    static readonly Shape headSpikes =
        CreateRidge(2, from: new(0, .94f, .02f), to: new(0, .66f, -.64f), size: new(.11f, .19f, .17f));
    static readonly Shape backSpikes =
        CreateRidge(3, from: new(0, .6f, .1f), to: new(0, .54f, -.62f), size: new(.09f, .15f, .15f));
    static readonly Shape tailSpikes = CreateRidge(3,
        from: new(0, .34f, -.2f), to: new(0, .0f, -1.0f), size: new(.08f, .13f, .13f), lastScale: .7f);
    static readonly Shape tailTip = Sdf.Ellipsoid(.2f, .14f, .24f).At(0, -.04f, -1.52f);

    internal static readonly Quadruped Plan = new()
    {
        Body = new(.58f, .58f, .78f),
        LegLength = .34f,
        LegThickness = .23f,
        NeckLength = .44f,
        NeckAngle = 26,
        Tail = TailShape.Tapered,
        BodyColour = new(0xD4508A),
        BellyColour = new(0xFBD08A),
        FootColour = new(0xA83A70),
        WingColour = orange,
        Head = new()
        {
            Size = .72f,
            SnoutSize = new(.54f, .38f, .48f),
            SnoutDrop = .28f,
            CheekColour = orange,
            Nose = Nose.Holes,
            NoseColour = new(0x8A2A58),
            Ear = Ear.Leaf,
            EarSize = .7f,
            InnerEarColour = new(0xFBD08A),
        },
        Extras =
        [
            horns,
            new(Joint.Head, headSpikes, orange),
            new(Joint.Body, backSpikes, orange),
            new(Joint.Tail, tailSpikes, orange),
            new(Joint.Tail, tailTip, orange),
        ],
    };
}
