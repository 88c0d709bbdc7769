using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Playthings;

/// <summary>3D model of a flag with three stripes, fluttering on a pole.</summary>
static class FlagModel
{
    /// <summary>Height of the flag's cloth, in units.</summary>
    const float Height = .82f;

    /// <summary>Height of the centre of the flag's cloth above the ground, in units.</summary>
    const float CentreY = 1.82f;

    /// <summary>Width of each of the three sections of the flag's cloth, in units. The sections wave out of phase.</summary>
    const float SectionWidth = .44f;

    /// <summary>Creates a flag with vertical stripes.</summary>
    /// <param name="colours">Colours of the three stripes, from the pole outward.</param>
    public static Toy CreateWithUprightStripes(Colour[] colours) =>
        Create((mesh, section) => DrawStripe(mesh, colours[section], y: 0, Height));

    /// <summary>Creates a flag with horizontal stripes.</summary>
    /// <param name="colours">Colours of the stripes, from the top.</param>
    public static Toy CreateWithLevelStripes(Colour[] colours) => Create((mesh, _) => DrawLevelStripes(mesh, colours));

    /// <param name="drawSection">Draws a section of the cloth. The second argument is its index, counted from the pole.</param>
    static Toy Create(Action<MeshBuilder, int> drawSection)
    {
        var model = ToyRig.Create(DrawPole);
        model.AddWavingCloth(new(.04f, CentreY, 0), section: new(SectionWidth, 0, 0), drawSection);
        return new()
        {
            Name = "Flag",
            RiggedModel = model,
            IdleClip = Loop("Flag", seconds: 2,
                [.. WavingCloth.Wave((joint, i) => Rotate(joint, y: Swing(9 + 5 * i, cycles: 2, phase: -.22f * i)))]),
            CollisionShapes =
            [
                CollisionShape.Box(new(1.4f, .85f, .3f), new(.7f, CentreY, 0)),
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
        // The stripes overlap slightly, so that there are no gaps.
        const float Spacing = .273f;
        const float StripeHeight = .285f;
        for (int row = 0; row < colours.Length; row++) DrawStripe(mesh, colours[row], y: Spacing - row * Spacing, StripeHeight);
    }

    // Draws a stripe on one section of the flag. The stripe slightly overlaps the next section, so that there is no gap.
    static void DrawStripe(MeshBuilder mesh, Colour colour, float y, float height) => mesh.SetPaint(colour.WithGloss(.2f))
        .AddBox(SectionWidth / 2, y, 0, size: new(SectionWidth + .03f, height, .07f), edgeRadius: .03f, steps: 1);
}
