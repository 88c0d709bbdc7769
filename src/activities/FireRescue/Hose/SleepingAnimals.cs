namespace Mobbi.FireRescue;

/// <summary>
/// 3D models of the animals asleep on the hose board. They are one unit wide, with the origin on the surface of the board.
/// </summary>
static class SleepingAnimals
{
    public static readonly Colour Ink = new(0x4A2E2C);

    const int SpineCount = 15;

    /// <summary>All sleeping animals, in order of appearance. Each level adds one animal.</summary>
    public static readonly SleepingAnimal[] All =
    [
        Create(new CurledCat(fur: new(0xFFF1DC), mark: new(0xE58A4C)).Draw, voice: "sfx_cat_meow"),
        Create(DrawOwl, voice: "sfx_owl_hoot"),
        Create(new CurledPuppy(fur: new(0xD98B4A), mark: new(0x7A4326)).Draw, voice: "sfx_puppy_bark"),
        Create(DrawHedgehog, voice: "sfx_hedgehog"),
        Create(new CurledRabbit(fur: new(0xF7B9C4), mark: new(0xFFF4EE)).Draw, voice: "sfx_rabbit"),
        Create(new CurledMouse(fur: new(0xC3C6D8), mark: new(0xF2A0AE)).Draw, voice: "sfx_mouse"),
    ];

    static SleepingAnimal Create(Action<MeshBuilder, bool> draw, string voice)
    {
        return new(CreateModel(isAwake: false), CreateModel(isAwake: true), voice);

        Model CreateModel(bool isAwake) => Model.Create(mesh =>
        {
            using var _ = mesh.PushTransform(new Vector3(0, .05f, 0), scale: 1.24f);
            DrawCushion(mesh);
            draw(mesh, isAwake);
        });
    }

    /// <summary>Sets the paint for the next shapes in the mesh, with a low gloss for fur, feathers and cloth.</summary>
    public static MeshBuilder SetSoftPaint(this MeshBuilder mesh, Colour colour) => mesh.SetPaint(colour.WithGloss(.2f));

    static void DrawCushion(MeshBuilder mesh) =>
        mesh.SetSoftPaint(new(0xB5446E)).AddBox(0, -.37f, -.2f, new(.8f, .09f, .4f), edgeRadius: .04f);

    static void DrawOwl(MeshBuilder mesh, bool isAwake)
    {
        Colour cream = new(0xFFE9C8);
        DrawOwlBody(mesh, new(0xB9835A));
        mesh.SetSoftPaint(cream).AddSphere(new(0, -.16f, -.27f), new Vector3(.16f, .15f, .12f), detail: 6);
        mesh.ForBothSides(.095f, x => mesh.AddSphere(new(x, .06f, -.33f), new Vector3(.115f, .115f, .04f), detail: 6));
        mesh.DrawEyes(new(0, .06f, -.37f), .095f, size: .07f, isAwake);
        DrawBeakAndFeet(mesh);
    }

    static void DrawOwlBody(MeshBuilder mesh, Colour feathers)
    {
        mesh.SetSoftPaint(feathers).AddSphere(new(0, -.05f, -.2f), new Vector3(.25f, .28f, .17f), detail: 7);
        mesh.ForBothSides(.15f, x =>
        {
            var earTuft = mesh.RoundedOutline(.01f, new(-.06f, -.05f), new(.06f, -.05f), new(0, .12f));
            using (mesh.PushTransform(new Vector3(x, .2f, -.2f), roll: -MathF.Sign(x) * 24))
                mesh.AddExtruded(earTuft, thickness: .07f, edgeRadius: .02f);
            Vector3 wing = new(x * 1.55f, -.1f, -.22f);
            mesh.AddSphere(wing, new Vector3(.06f, .17f, .12f), detail: 5);
        });
    }

    static void DrawBeakAndFeet(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Carrot.WithGloss(.4f)).AddSphere(new(0, -.01f, -.39f), new Vector3(.03f, .05f, .035f), detail: 4);
        mesh.ForBothSides(.08f, x => mesh.AddSphere(new(x, -.31f, -.33f), new Vector3(.05f, .025f, .05f), detail: 4));
    }

    static void DrawHedgehog(MeshBuilder mesh, bool isAwake)
    {
        Colour skin = new(0xFFD9B0);
        DrawSpines(mesh, new(0x6B4A3A), radius: .34f, z: -.12f, startAngle: 0);
        DrawSpines(mesh, new(0x94694E), radius: .28f, z: -.22f, startAngle: 180f / SpineCount);
        mesh.SetSoftPaint(skin).AddSphere(new(0, -.13f, -.29f), new Vector3(.19f, .17f, .12f), detail: 6);
        mesh.ForBothSides(.15f, x => mesh.AddSphere(new(x, .03f, -.31f), new Vector3(.05f, .05f, .03f), detail: 4));
        mesh.ForBothSides(.1f, x => mesh.AddSphere(new(x, -.3f, -.33f), new Vector3(.05f, .03f, .05f), detail: 4));
        mesh.DrawEyes(new(0, -.09f, -.39f), .085f, size: .045f, isAwake);
        mesh.SetPaint(Ink.WithGloss(.8f)).AddSphere(new(0, -.155f, -.42f), radius: .038f, detail: 5);
    }

    /// <summary>Adds a ring of hedgehog spines to the mesh, flattened at the bottom where the hedgehog lies.</summary>
    static void DrawSpines(MeshBuilder mesh, Colour colour, float radius, float z, float startAngle)
    {
        var points = Angle.Directions(2 * SpineCount, startAngle: startAngle)
            .Select((direction, i) => GetSpinePoint(direction, isTip: i % 2 == 0, radius));
        mesh.SetSoftPaint(colour);
        using var _ = mesh.PushTransform(new Vector3(0, 0, z));
        mesh.AddExtruded(mesh.RoundedOutline(.012f, [.. points]), thickness: .16f, edgeRadius: .04f);
    }

    static Vector2 GetSpinePoint(Vector2 direction, bool isTip, float radius)
    {
        const float ValleyScale = .84f;
        const float CentreY = -.07f;
        const float GroundY = -.33f;
        Vector2 ellipsePoint = new(direction.X * 1.05f, direction.Y * .92f);
        var point = ellipsePoint * radius * (isTip ? 1 : ValleyScale) + new Vector2(0, CentreY);
        return point with { Y = MathF.Max(point.Y, GroundY) };
    }

    /// <summary>Adds an animal's eyes to the mesh, either wide open or as closed, curved lines.</summary>
    public static void DrawEyes(this MeshBuilder mesh, Vector3 centre, float offset, float size, bool isAwake) =>
        mesh.ForBothSides(offset, x =>
        {
            var eye = centre.Add(x);
            if (isAwake) DrawOpenEye(mesh, eye, size);
            else DrawClosedEye(mesh, eye, inward: -MathF.Sign(x) * size, size);
        });

    static void DrawOpenEye(MeshBuilder mesh, Vector3 eye, float size)
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.8f)).AddSphere(eye, new Vector3(size * 1.15f, size * 1.25f, .03f), detail: 5);
        mesh.SetPaint(Ink.WithGloss(1)).AddSphere(eye.Add(z: -.025f), new Vector3(size * .6f, size * .7f, .018f), detail: 4);
    }

    /// <summary>
    /// Adds a closed eye to the mesh, as a curved line. Its inner end is closer to the camera to follow the roundness of the face.
    /// </summary>
    /// <param name="inward">Size of the eye, signed by the direction towards the nose.</param>
    static void DrawClosedEye(MeshBuilder mesh, Vector3 eye, float inward, float size)
    {
        mesh.SetPaint(Ink);
        mesh.AddTube(radius: .016f, segments: 5, eye.Add(-inward, .012f, .012f), eye.Add(-inward * .6f, -size * .42f, 0),
            eye.Add(inward * .4f, -size * .48f, -.022f), eye.Add(inward, .012f, -.03f));
    }
}
