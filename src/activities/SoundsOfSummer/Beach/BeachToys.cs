namespace Mobbi.SoundsOfSummer;

/// <summary>3D models for the beach: the giant keyboard, and three instruments on round stands. Sizes are in world units.</summary>
static class BeachToys
{
    /// <summary>Centre-to-centre distance between neighbouring keys of the giant keyboard, in units.</summary>
    public const float KeySpacing = 1.2f;

    const int KeyCount = 8;

    static readonly Colour wood = new(0xE9B06B);
    static readonly Colour steel = new(0xA9C3DA);

    /// <summary>Key colours of the giant keyboard, from left to right.</summary>
    public static readonly Colour[] KeyColours =
        [Palette.Poppy, Palette.Carrot, Palette.Honey, Palette.Lime, Palette.Leaf, Palette.Lagoon, Palette.Ocean, Palette.Plum];

    /// <summary>3D model of the giant keyboard's frame and bolts, without the keys.</summary>
    public static readonly Model KeyboardFrame = Model.Create(static mesh =>
    {
        DrawBeams();
        mesh.Paint = Palette.Milk.WithGloss(.2f);
        for (int key = 0; key < KeyCount; key++)
            foreach (int side in stackalloc[] { -1, 1 })
                DrawBolt(key, side);

        void DrawBeams()
        {
            mesh.Paint = wood.WithGloss(.35f);
            foreach (int side in stackalloc[] { -1, 1 })
                using (mesh.PushTransform(new Vector3(0, -.52f, side * .98f), yaw: side * 3.2f))
                    mesh.AddBox(new(KeyCount * KeySpacing + .5f, .3f, .42f), edgeRadius: .12f);
        }

        void DrawBolt(int key, int side)
        {
            var position = new Vector3(GetKeyX(key), -.4f, side * GetBoltOffset(key));
            mesh.AddRevolved(position, segments: 14, edgeRadius: .04f, new(0, 0), new(.17f, 0), new(.14f, .26f), new(0, .26f));
        }
    });

    /// <summary>Returns the x coordinate of a key on the giant keyboard.</summary>
    /// <param name="key">Zero-based index of the key, from left to right.</param>
    public static float GetKeyX(int key) => (key - (KeyCount - 1) / 2f) * KeySpacing;

    /// <summary>Returns the length of a key on the giant keyboard, in units.</summary>
    /// <param name="key">Zero-based index of the key, from left to right.</param>
    public static float GetKeyLength(int key) => 3.3f - .13f * key;

    /// <summary>Creates the model of a key for the giant keyboard, with its top surface at y = 0.</summary>
    /// <param name="key">Zero-based index of the key, from left to right.</param>
    public static Model CreateKey(int key) => Model.Create(mesh =>
    {
        mesh.Paint = KeyColours[key].WithGloss(.7f);
        mesh.AddBox(0, -.15f, 0, new(KeySpacing - .1f, .3f, GetKeyLength(key)), edgeRadius: .13f, steps: 3);
        // Heads of the bolts.
        mesh.Paint = Palette.Milk.WithGloss(.8f);
        foreach (int side in stackalloc[] { -1, 1 })
            mesh.AddSphere(new(0, 0, side * GetBoltOffset(key)), new Vector3(.13f, .07f, .13f), detail: 5);
    });

    /// <summary>Returns the distance between a key's centre and each of its bolts, in units.</summary>
    static float GetBoltOffset(int key) => GetKeyLength(key) * .31f;

    /// <summary>Creates the model of an instrument on a round stand.</summary>
    public static Model CreateStand(Colour colour, Action<MeshBuilder> drawInstrument) => Model.Create(mesh =>
    {
        const float BaseHeight = .5f;
        const float TopRadius = 1.04f;
        const float TopThickness = .15f;
        Vector2[] baseProfile = [new(0, 0), new(.98f, 0), new(.94f, BaseHeight), new(0, BaseHeight)];
        Vector2[] topProfile = [new(.9f, 0), new(TopRadius, 0), new(TopRadius, TopThickness), new(0, TopThickness)];
        mesh.Paint = colour.WithGloss(.5f);
        mesh.AddRevolved(segments: 36, edgeRadius: .08f, baseProfile);
        mesh.Paint = colour.Mix(Palette.Milk, .35f).WithGloss(.5f);
        mesh.AddRevolved(new(0, .42f, 0), segments: 36, edgeRadius: .05f, topProfile);
        using (mesh.PushTransform(0, .56f, 0)) drawInstrument(mesh);
    });

    /// <summary>Adds a small xylophone to the mesh, tilted towards the viewer.</summary>
    public static void DrawXylophone(MeshBuilder mesh)
    {
        DrawLegs();
        using var _ = mesh.PushTransform(new Vector3(0, .58f, .1f), pitch: -58);
        DrawBeams();
        DrawBars();
        DrawMallet();

        void DrawLegs()
        {
            mesh.Paint = wood;
            foreach (float x in stackalloc[] { -.6f, .45f }) mesh.AddTube(radius: .05f, segments: 7, new(x, .85f, .3f), new(x, .02f, .62f));
        }

        void DrawBeams()
        {
            mesh.Paint = wood.WithGloss(.3f);
            foreach (int side in stackalloc[] { -1, 1 })
                using (mesh.PushTransform(new Vector3(0, -.09f, side * .3f), yaw: side * 7))
                    mesh.AddBox(new(1.9f, .14f, .16f), edgeRadius: .05f);
        }

        void DrawBars()
        {
            Colour[] colours = [KeyColours[0], KeyColours[1], KeyColours[2], KeyColours[3], KeyColours[5], KeyColours[6]];
            for (int i = 0; i < colours.Length; i++)
            {
                mesh.Paint = colours[i].WithGloss(.7f);
                mesh.AddBox((i - 2.5f) * .31f, .04f, 0, new(.26f, .1f, 1.25f - .1f * i), edgeRadius: .045f);
            }
        }

        void DrawMallet()
        {
            Vector3 head = new(.2f, .24f, .1f);
            mesh.Paint = Palette.Poppy.WithGloss(.7f);
            mesh.AddSphere(head, radius: .15f);
            mesh.Paint = wood;
            mesh.AddTube(radius: .04f, segments: 7, head, new(1, .34f, -.55f));
        }
    }

    /// <summary>Adds a steel drum to the mesh, tilted towards the viewer.</summary>
    public static void DrawSteelDrum(MeshBuilder mesh)
    {
        DrawLegs();
        using var _ = mesh.PushTransform(new Vector3(0, .85f, 0), pitch: -32);
        DrawPan();
        DrawNoteFields();

        void DrawLegs()
        {
            mesh.Paint = Palette.Night.Mix(steel, .4f);
            foreach (var direction in Angle.Directions(3))
                mesh.AddTube(radius: .05f, segments: 7, new(direction.X * .6f, 0, direction.Y * .6f),
                    new(direction.X * .3f, .5f, direction.Y * .3f));
        }

        void DrawPan()
        {
            mesh.Paint = Palette.Ocean.WithGloss(.6f);
            mesh.AddRevolved(segments: 40, edgeRadius: .04f, new(0, -.42f), new(.6f, -.42f), new(.92f, .06f), new(.86f, .06f),
                new(.5f, -.14f), new(0, -.2f));
            mesh.Paint = steel.WithGloss(1);
            mesh.AddRevolved(new(0, .02f, 0), segments: 40, edgeRadius: .03f, new(0, -.16f), new(.5f, -.1f), new(.86f, .08f),
                new(.98f, .08f), new(.98f, -.02f), new(.84f, -.02f));
        }

        void DrawNoteFields()
        {
            mesh.Paint = Palette.Milk.Mix(steel, .35f).WithGloss(1);
            foreach (var direction in Angle.Directions(6))
                mesh.AddSphere(new(direction.X * .58f, -.02f, direction.Y * .58f), new Vector3(.2f, .07f, .2f), detail: 6);
            mesh.AddSphere(new(0, -.12f, 0), new Vector3(.24f, .07f, .24f), detail: 6);
        }
    }

    /// <summary>Adds pan pipes to the mesh: seven tubes in descending length, held together by two bands.</summary>
    public static void DrawPipes(MeshBuilder mesh)
    {
        const int PipeCount = 7;
        const float PipeSpacing = .27f;
        for (int i = 0; i < PipeCount; i++)
        {
            var colour = i % 2 == 0 ? Palette.Lime : Palette.Lime.Mix(Palette.Honey, .5f);
            DrawPipe(x: (i - PipeCount / 2) * PipeSpacing, height: 1.75f - .15f * i, colour);
        }
        DrawBand(x: 0, y: 1.5f, width: 1.96f, Palette.Poppy);
        DrawBand(x: -PipeSpacing, y: 1.02f, width: 1.42f, Palette.Carrot);

        void DrawBand(float x, float y, float width, Colour colour)
        {
            mesh.Paint = colour.WithGloss(.4f);
            mesh.AddBox(x, y, 0, new(width, .14f, .34f), edgeRadius: .05f);
        }

        // The upper ends of all pipes are at the same height, and open.
        void DrawPipe(float x, float height, Colour colour)
        {
            const float TopHeight = 1.8f;
            float innerHeight = height - .15f;
            mesh.Paint = colour.WithGloss(.4f);
            mesh.AddRevolved(new(x, TopHeight - height, 0), segments: 16, edgeRadius: .02f, new(0, 0), new(.13f, 0), new(.135f, height),
                new(.085f, height), new(.085f, innerHeight), new(0, innerHeight));
        }
    }
}
