namespace Mobbi.FireRescue;

/// <summary>
/// Models of the animals that sleep on the hose board. They are one unit wide, with the origin on the surface of the tile.
/// </summary>
static class SleepingAnimals
{
    static readonly Colour ink = new(0x4A2E2C);

    enum Ears { Pointed, Round, Floppy, Long }

    /// <summary>All sleeping animals, in the order in which they appear. Each level has one more animal than the previous level.</summary>
    public static readonly SleepingAnimal[] All =
    [
        CreateCurled(new(0xFFF1DC), new(0xE58A4C), Ears.Pointed, "sfx_cat_meow"),
        Create(AddOwl, "sfx_owl_hoot"),
        CreateCurled(new(0xD98B4A), new(0x7A4326), Ears.Floppy, "sfx_puppy_bark"),
        Create(AddHedgehog, "sfx_hedgehog"),
        CreateCurled(new(0xF7B9C4), new(0xFFF4EE), Ears.Long, "sfx_rabbit"),
        CreateCurled(new(0xC3C6D8), new(0xF2A0AE), Ears.Round, "sfx_mouse"),
    ];

    static SleepingAnimal CreateCurled(Colour fur, Colour mark, Ears ears, string voice) =>
        Create((mesh, isAwake) => AddCurledAnimal(mesh, fur, mark, ears, isAwake), voice);

    static SleepingAnimal Create(Action<MeshBuilder, bool> draw, string voice)
    {
        return new(CreateModel(isAwake: false), CreateModel(isAwake: true), voice);

        Model CreateModel(bool isAwake) => Model.Create(mesh =>
        {
            using var _ = mesh.PushTransform(new Vector3(0, .05f, 0), scale: 1.24f);
            mesh.SetPaint(new Colour(0xB5446E).WithGloss(.2f)).AddBox(0, -.37f, -.2f, new(.8f, .09f, .4f), .04f);
            draw(mesh, isAwake);
        });
    }

    /// <summary>Adds an animal that lies on its belly, with its head on the left.</summary>
    static void AddCurledAnimal(MeshBuilder mesh, Colour fur, Colour mark, Ears ears, bool isAwake)
    {
        // The animal raises its head when it is awake.
        Vector3 head = new(-.16f, isAwake ? -.04f : -.12f, -.28f);
        mesh.SetPaint(fur.WithGloss(.2f));
        mesh.AddMetaballs([new(.1f, -.14f, -.2f, .2f), new(.2f, -.16f, -.2f, .17f), new(-.02f, -.18f, -.2f, .16f)], .1f,
            detail: 6, floor: -.33f);
        mesh.AddSphere(head, new Vector3(.21f, .185f, .16f), detail: 6);
        DrawEars(mesh, head, fur, mark, ears);
        mesh.SetPaint((ears == Ears.Long ? mark : fur).WithGloss(.2f));
        if (ears is Ears.Long) mesh.AddSphere(new(.38f, -.18f, -.22f), .085f, detail: 5);
        else mesh.AddTube(ears == Ears.Round ? .025f : .05f, 8, new(.34f, -.26f, -.2f), new(.37f, -.29f, -.36f), new(.22f, -.29f, -.42f),
            new(.06f, -.29f, -.43f));
        if (ears == Ears.Pointed)
        {
            mesh.SetPaint(mark.WithGloss(.2f));
            foreach (float x in (float[])[.1f, .22f])
                mesh.AddTube(.028f, 6, new(x, -.02f, -.37f), new(x + .02f, .05f, -.27f), new(x + .02f, .055f, -.15f));
        }
        AddEyes(mesh, head.Add(y: .01f, z: -.15f), .085f, .05f, isAwake);
        mesh.SetPaint(ears == Ears.Floppy ? ink : Palette.Blossom).AddSphere(head.Add(y: -.05f, z: -.165f), .03f, detail: 4);
    }

    static void DrawEars(MeshBuilder mesh, Vector3 head, Colour fur, Colour mark, Ears ears) => mesh.ForBothSides(.11f, x =>
    {
        float side = MathF.Sign(x);
        mesh.SetPaint(mark.WithGloss(.2f));
        switch (ears)
        {
            case Ears.Pointed:
                using (mesh.PushTransform(head.Add(x, .15f), roll: -side * 18))
                    mesh.AddExtruded(mesh.RoundedOutline(.01f, new(-.07f, -.03f), new(.07f, -.03f), new(0, .13f)), .06f, .02f);
                break;

            case Ears.Round:
                mesh.SetPaint(fur.WithGloss(.2f)).AddSphere(head.Add(x * 1.35f, .15f), new Vector3(.12f, .12f, .04f), detail: 6);
                mesh.SetPaint(mark).AddSphere(head.Add(x * 1.35f, .15f, -.03f), new Vector3(.08f, .08f, .025f), detail: 5);
                break;

            case Ears.Floppy:
                using (mesh.PushTransform(head.Add(x * 1.7f, .02f, -.03f), roll: side * 16))
                    mesh.AddSphere(default, new Vector3(.06f, .15f, .07f), detail: 6);
                break;

            default:
                using (mesh.PushTransform(head.Add(x * .8f, .24f), roll: -side * 14))
                {
                    mesh.SetPaint(fur.WithGloss(.2f)).AddSphere(default, new Vector3(.055f, .16f, .04f), detail: 6);
                    mesh.SetPaint(mark).AddSphere(new(0, 0, -.025f), new Vector3(.03f, .11f, .025f), detail: 5);
                }
                break;
        }
    });

    static void AddOwl(MeshBuilder mesh, bool isAwake)
    {
        Colour brown = new(0xB9835A);
        Colour cream = new(0xFFE9C8);
        mesh.SetPaint(brown.WithGloss(.2f)).AddSphere(new(0, -.05f, -.2f), new Vector3(.25f, .28f, .17f), detail: 7);
        mesh.ForBothSides(.15f, x =>
        {
            using (mesh.PushTransform(new Vector3(x, .2f, -.2f), roll: -MathF.Sign(x) * 24))
                mesh.AddExtruded(mesh.RoundedOutline(.01f, new(-.06f, -.05f), new(.06f, -.05f), new(0, .12f)), .07f, .02f);
            mesh.AddSphere(new(x * 1.55f, -.1f, -.22f), new Vector3(.06f, .17f, .12f), detail: 5);
        });
        mesh.SetPaint(cream.WithGloss(.2f)).AddSphere(new(0, -.16f, -.27f), new Vector3(.16f, .15f, .12f), detail: 6);
        mesh.ForBothSides(.095f, x => mesh.AddSphere(new(x, .06f, -.33f), new Vector3(.115f, .115f, .04f), detail: 6));
        AddEyes(mesh, new(0, .06f, -.37f), .095f, .07f, isAwake);
        mesh.SetPaint(Palette.Carrot.WithGloss(.4f)).AddSphere(new(0, -.01f, -.39f), new Vector3(.03f, .05f, .035f), detail: 4);
        mesh.ForBothSides(.08f, x => mesh.AddSphere(new(x, -.31f, -.33f), new Vector3(.05f, .025f, .05f), detail: 4));
    }

    static void AddHedgehog(MeshBuilder mesh, bool isAwake)
    {
        Colour dark = new(0x6B4A3A);
        Colour light = new(0x94694E);
        Colour skin = new(0xFFD9B0);
        // Two rings of spines, one behind the other.
        AddSpines(dark, .34f, -.12f, 0);
        AddSpines(light, .28f, -.22f, 180f / 15);
        mesh.SetPaint(skin.WithGloss(.2f)).AddSphere(new(0, -.13f, -.29f), new Vector3(.19f, .17f, .12f), detail: 6);
        mesh.ForBothSides(.15f, x => mesh.AddSphere(new(x, .03f, -.31f), new Vector3(.05f, .05f, .03f), detail: 4));
        mesh.ForBothSides(.1f, x => mesh.AddSphere(new(x, -.3f, -.33f), new Vector3(.05f, .03f, .05f), detail: 4));
        AddEyes(mesh, new(0, -.09f, -.39f), .085f, .045f, isAwake);
        mesh.SetPaint(ink.WithGloss(.8f)).AddSphere(new(0, -.155f, -.42f), .038f, detail: 5);

        void AddSpines(Colour colour, float radius, float z, float angle)
        {
            const int Count = 15;
            var points = Angle.Directions(2 * Count, from: angle).Select((direction, i) =>
                new Vector2(direction.X * 1.05f, direction.Y * .92f) * radius * (i % 2 == 0 ? 1 : .84f) + new Vector2(0, -.07f));
            mesh.SetPaint(colour.WithGloss(.2f));
            using var _ = mesh.PushTransform(new Vector3(0, 0, z));
            mesh.AddExtruded(mesh.RoundedOutline(.012f,
                [.. points.Select(static position => position with { Y = MathF.Max(position.Y, -.33f) })]),
                .16f, .04f);
        }
    }

    /// <summary>Adds a pair of eyes, which are either wide open, or closed and drawn as curves.</summary>
    static void AddEyes(MeshBuilder mesh, Vector3 centre, float offset, float size, bool isAwake) => mesh.ForBothSides(offset, x =>
    {
        var eye = centre.Add(x);
        if (isAwake)
        {
            mesh.SetPaint(Palette.Milk.WithGloss(.8f)).AddSphere(eye, new Vector3(size * 1.15f, size * 1.25f, .03f), detail: 5);
            mesh.SetPaint(ink.WithGloss(1)).AddSphere(eye.Add(z: -.025f), new Vector3(size * .6f, size * .7f, .018f), detail: 4);
        }
        else
        {
            // The curves are closer to the camera in the middle, because the face is round.
            float inward = -MathF.Sign(x) * size;
            mesh.SetPaint(ink).AddTube(.016f, 5, eye.Add(-inward, .012f, .012f), eye.Add(-inward * .6f, -size * .42f, 0),
                eye.Add(inward * .4f, -size * .48f, -.022f), eye.Add(inward, .012f, -.03f));
        }
    });
}
