using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Playthings;

/// <summary>Model of a flag that flutters on a pole.</summary>
static class FlagModel
{
    // Width of each of the three sections of the cloth, in units. The sections wave one after another.
    const float SectionWidth = .44f;

    /// <summary>Creates a flag with three stripes.</summary>
    /// <param name="upright">Whether the stripes of the flag are vertical.</param>
    public static Toy Create(Colour colour, Colour secondColour, Colour thirdColour, bool upright)
    {
        Colour[] colours = [colour, secondColour, thirdColour];
        var model = ToyRig.Create(DrawPole);
        model.AddWavingCloth(new(.04f, 1.82f, 0), section: new(SectionWidth, 0, 0), (mesh, section) =>
        {
            if (upright) DrawStripe(mesh, colours[section], y: 0, height: .82f);
            else DrawLevelStripes(mesh, colours);
        });
        return new()
        {
            Name = "Flag",
            RiggedModel = model,
            IdleClip = Loop("Flag", seconds: 2,
                [.. WavingCloth.Wave((joint, i) => Rotate(joint, y: Swing(9 + 5 * i, cycles: 2, phase: -.22f * i)))]),
            CollisionShapes =
            [
                CollisionShape.Box(new(1.4f, .85f, .3f), new(.7f, 1.82f, 0)),
                CollisionShape.Capsule(radius: .12f, height: 2.4f, new(0, 1.2f, 0)),
            ],
        };
    }

    static void DrawPole(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk).AddPole(radius: .05f, bottom: .05f, top: 2.3f, segments: 8);
        mesh.SetPaint(Materials.Gold).AddSphere(new(0, 2.36f, 0), radius: .1f, detail: 4);
    }

    static void DrawLevelStripes(MeshBuilder mesh, Colour[] colours)
    {
        const float Spacing = .273f;
        for (int row = 0; row < colours.Length; row++) DrawStripe(mesh, colours[row], y: Spacing - row * Spacing, height: .285f);
    }

    // Draws a stripe on one section of the flag. The stripe slightly overlaps the next section, so that there is no gap.
    static void DrawStripe(MeshBuilder mesh, Colour colour, float y, float height) => mesh.SetPaint(colour.WithGloss(.2f))
        .AddBox(SectionWidth / 2, y, 0, size: new(SectionWidth + .03f, height, .07f), edgeRadius: .03f, steps: 1);
}
