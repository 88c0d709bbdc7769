namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the ant model.</summary>
static class Ant
{
    static readonly Colour bodyColour = new(0xB04A2C);

    static readonly Shape abdomen = Sdf.Ellipsoid(.3f, .29f, .38f).At(0, .08f, -.52f);

    internal static readonly Bug Plan = new()
    {
        Body = new(.24f, .22f, .26f),
        WingSize = default,
        BodyColour = bodyColour,
        LimbColour = new(0x7A3020),
        FaceColour = bodyColour,
        Head = new() { Size = .34f, EyeSize = .21f },
        Extras = [new(Joint.Body, abdomen, bodyColour.WithGloss(.6f))],
    };
}
