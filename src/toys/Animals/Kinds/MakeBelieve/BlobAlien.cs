namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the blob alien model, which walks on tentacles.</summary>
static class BlobAlien
{
    static readonly Shape antenna = Sdf.SmoothUnion(blendDistance: 0,
        Sdf.Capsule(new(0, .8f, 0), new(0, 1.3f, 0), radius: .09f, endRadius: .07f),
        Sdf.Sphere(.2f).At(0, 1.4f, 0));

    internal static readonly TentacledBody Plan = new()
    {
        ArmLength = .7f,
        ArmThickness = .18f,
        BodyColour = new(0xF0783C),
        BellyColour = new(0xFBC48A),
        Head = new() { Size = .74f, SkullSize = new(1.06f, 1.0f, .96f), SnoutSize = default, HasPrintedFace = true },
        Extras = [new(Joint.Head, antenna, new Colour(0x8AD048).WithGloss(.6f))],
    };
}
