namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape of the alien model with antennae, in several colours.</summary>
static class Alien
{
    internal static readonly Biped Plan = new()
    {
        Body = new(.42f, .46f, .38f),
        LegLength = .2f,
        LegThickness = .15f,
        ArmLength = .58f,
        ArmThickness = .11f,
        Tail = TailShape.Knob,
        BodyColour = new(0x8AD048),
        BellyColour = new(0xD8F08A),
        FootColour = new(0x5EA83A),
        Head = new() { Size = .82f, SkullSize = new(1.1f, .92f, .9f), SnoutSize = default, HasPrintedFace = true },
        Extras = [new(Joint.Head, DrawFeelers)],
    };

    internal static readonly Biped Red = Plan with { BodyColour = Palette.Poppy, BellyColour = new(0xF8A890), FootColour = new(0xA8302A) };

    // Pale alien, for activities in which the player chooses the colour of the body.
    internal static readonly Biped Pale = Plan with { BodyColour = new(0x68C3E2), BellyColour = new(0xFFF4E0), FootColour = new(0xFFF4E0) };

    static void DrawFeelers(MeshBuilder mesh) => mesh.ForBothSides(1, side =>
    {
        Vector3 root = new(side * .34f, .74f, 0);
        Vector3 bend = new(side * .42f, 1.14f, .02f);
        Vector3 end = new(side * .62f, 1.42f, .06f);
        mesh.SetPaint(Paint.Tinted.WithGloss(.5f)).AddTube(radius: .07f, segments: 6, root, bend, end);
        mesh.SetPaint(Palette.Honey.WithGloss(.6f)).AddSphere(end + new Vector3(side * .02f, .08f, .01f), radius: .17f, detail: 4);
    });
}
