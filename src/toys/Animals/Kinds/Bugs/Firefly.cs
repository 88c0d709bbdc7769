namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the firefly model, with a glowing lantern.</summary>
static class Firefly
{
    static readonly Shape lantern = Sdf.Ellipsoid(.42f, .4f, .4f).At(0, -.02f, -.28f);

    internal static readonly Bug Plan = new()
    {
        BodyColour = new(0x6A4A3A),
        LimbColour = new(0x4A342A),
        FaceColour = new(0xC98A54),
        Extras = [new(Joint.Body, lantern, new Colour(0xF6F08A).WithGloss(.4f).WithGlow(1, coloured: true))],
    };
}
