namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the dragonfly model.</summary>
static class Dragonfly
{
    internal static readonly Bug Plan = new()
    {
        Body = new(.16f, .16f, .72f),
        WingAngles = new(66, 0),
        DrawWing = DrawWings,
        BodyColour = Palette.Lagoon,
        LimbColour = new(0x1D6A70),
        FaceColour = Palette.Lagoon,
        Pattern = [new(Patterns.Bands(spacing: .28f, fraction: .3f), Palette.Lime)],
        Head = new() { Size = .34f, EyeSize = .27f },
    };

    static void DrawWings(MeshBuilder mesh)
    {
        mesh.Paint = new Colour(0xD4F0F4).WithGloss(.6f);
        mesh.AddSphere(new(.56f, .22f, 0), radii: new(.54f, .15f, .04f), detail: 5);
        mesh.AddSphere(new(.5f, -.14f, 0), radii: new(.48f, .14f, .04f), detail: 5);
    }
}
