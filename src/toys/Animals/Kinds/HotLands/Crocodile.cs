using static Toybox.Toys.Animals.AnimalParts;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the crocodile model.</summary>
static class Crocodile
{
    static readonly Colour ridgeColour = new(0x3F8A3C);

    static readonly Vector3 eyeBump = new(.5f, .62f, .1f);
    static readonly Shape eyeBumps = Sdf.Sphere(.36f).At(eyeBump).Mirrored();
    static readonly Shape backRidge =
        CreateRidge(3, from: new(0, .44f, 0), to: new(0, .4f, -.54f), size: new(.09f, .14f, .13f));
    static readonly Shape tailRidge =
        CreateRidge(3, from: new(0, .38f, 0), to: new(0, .3f, -.46f), size: new(.08f, .13f, .12f));
    static readonly Shape tailEndRidge = CreateRidge(2,
        from: new(0, .26f, -.02f), to: new(0, .2f, -.24f), size: new(.07f, .11f, .1f));

    internal static readonly SerpentineBody Plan = new()
    {
        SegmentRadii = [.54f, .5f, .36f, .22f],
        LegLength = .2f,
        LegThickness = .18f,
        JawSize = new(.62f, .4f, .92f),
        BodyColour = new(0x5CB04C),
        BellyColour = new(0xDDE48E),
        Head = new()
        {
            Size = .62f,
            SkullSize = new(1, .86f, .92f),
            SnoutSize = new(.66f, .34f, 1.06f),
            SnoutDrop = .16f,
            ExtraShape = eyeBumps,
            Nose = Nose.Holes,
            NoseColour = new(0x2F6A34),
            SmileWidth = 0,
            EyeSize = .21f,
            EyeOrigin = eyeBump + new Vector3(0, .04f, .04f),
            EyeDirection = new(.3f, .2f, 1),
        },
        Extras =
        [
            new(Joint.Body, backRidge, ridgeColour),
            new(Joint.Tail, tailRidge, ridgeColour),
            new(Joint.TailMiddle, tailEndRidge, ridgeColour),
        ],
    };
}
