using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Playthings;

/// <summary>3D model of a kite with a smiling face and a line.</summary>
sealed class KiteModel(Colour colour, Colour secondColour)
{
    static readonly Vector3 lineEnd = new(.62f, 2.75f, .15f);

    // Corners of the kite, relative to the point at which its two bars cross.
    static readonly Vector2 top = new(0, 1.1f);
    static readonly Vector2 left = new(-.85f, .35f);
    static readonly Vector2 right = new(.85f, .35f);
    static readonly Vector2 bottom = new(0, -1.05f);

    /// <summary>Creates the kite. The origin is the lower end of its line, where a figure can hold it.</summary>
    public Toy Create()
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddPart(Joint.Root, Model.Create(mesh =>
            mesh.SetPaint(Palette.Milk).AddTube(radius: .016f, segments: 4, default, new(.35f, 1.1f, .1f), lineEnd)));
        model.AddMovingPart(Joint.Body, lineEnd, DrawKite, Joint.Root, angles: new(0, 0, -14));
        model.AddWavingCloth(new(bottom, 0), tailSection, DrawTailSection);
        return new()
        {
            Name = "Kite",
            RiggedModel = model,
            CollisionShapes = [CollisionShape.Box(new(1.7f, 2.2f, .4f), new(.75f, 2.75f, .15f))],
            IdleClip = Loop("Kite", seconds: 4,
            [
                Rotate(Joint.Body, x: Swing(6, cycles: 2), z: Swing(7)),
                .. WavingCloth.Wave((joint, i) => Rotate(joint, z: Swing(20, cycles: 3, phase: -.15f * i))),
            ]),
        };
    }

    void DrawKite(MeshBuilder mesh)
    {
        DrawHalf(left, colour, secondColour);
        DrawHalf(right, secondColour, colour);
        mesh.Paint = Palette.Milk;
        DrawBar(top, bottom);
        DrawBar(left, right);
        DrawFace(mesh);

        void DrawHalf(Vector2 corner, Colour upperColour, Colour lowerColour)
        {
            Vector2 crossing = new(0, corner.Y);
            DrawPanel(upperColour, top, corner, crossing);
            DrawPanel(lowerColour, crossing, corner, bottom);
        }

        void DrawPanel(Colour panelColour, params ReadOnlySpan<Vector2> corners) => mesh.SetPaint(panelColour.WithGloss(.3f))
            .AddExtruded(mesh.RoundedOutline(radius: .03f, corners), thickness: .06f, edgeRadius: .025f);

        void DrawBar(Vector2 from, Vector2 to) => mesh.AddTube(radius: .035f, segments: 6, new(from, -.02f), new(to, -.02f));
    }

    static void DrawFace(MeshBuilder mesh)
    {
        mesh.AddEyes(rightEye: new(.2f, .52f, -.06f), radii: new(.05f, .07f, .03f));
        mesh.SetPaint(Palette.Night).AddSmile(new(0, .2f, -.065f), halfWidth: .17f, thickness: .025f);
    }

    static readonly Vector3 tailSection = new(.08f, -.42f, 0);

    // Draws a section of the kite's tail: a piece of string with a bow.
    static void DrawTailSection(MeshBuilder mesh, int index)
    {
        mesh.SetPaint(Palette.Milk).AddTube(radius: .018f, segments: 4, default, tailSection);
        mesh.SetPaint(ColourSequences.Party[index * 2].WithGloss(.3f))
            .ForBothSides(.09f, x => mesh.AddSphere(new(x + .05f, -.26f, 0), radii: new(.1f, .07f, .04f), detail: 3));
    }
}
