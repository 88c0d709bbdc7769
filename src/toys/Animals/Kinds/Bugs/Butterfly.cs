using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the butterfly model.</summary>
static class Butterfly
{
    static readonly Colour bodyColour = new(0x5A4A70);

    internal static readonly Bug Plan = new()
    {
        Body = new(.17f, .18f, .42f),
        WingAngles = new(12, 4),
        DrawWing = CreateWing(new(0xE8663C), new(0xFFC24A), Palette.Sky),
        BodyColour = bodyColour,
        LimbColour = bodyColour,
        FaceColour = new(0xF2C493),
        Head = new() { Size = .34f, CheekColour = Pink, EyeSize = .22f },
    };

    /// <summary>Draws a butterfly's right wing: an upper and a lower lobe, each with a light centre and a dot.</summary>
    static Action<MeshBuilder> CreateWing(Colour rim, Colour centre, Colour dot) => mesh =>
    {
        (Vector2 Position, Vector2 Size)[] lobes =
        [
            (new(.5f, .5f), new(.5f, .42f)),
            (new(.38f, -.06f), new(.36f, .32f)),
        ];
        foreach (var (position, size) in lobes)
        {
            using var _ = mesh.PushTransform(new Vector3(position, 0), roll: 24);
            mesh.Paint = rim.WithGloss(.4f);
            mesh.AddSphere(default, radii: new(size, .05f), detail: 6);
            mesh.Paint = centre.WithGloss(.4f);
            mesh.AddSphere(new(-.03f, 0, 0), radii: new(size * .74f, .062f), detail: 5);
            mesh.Paint = dot.WithGloss(.4f);
            mesh.AddSphere(new(size.X * .24f, 0, 0), radii: new(size.Y * .3f, size.Y * .3f, .072f), detail: 3);
        }
    };
}
