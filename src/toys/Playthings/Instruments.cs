using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Playthings;

/// <summary>Models of musical instruments.</summary>
static class Instruments
{
    static readonly Colour wood = Palette.Straw.Mix(Palette.Carrot, .3f);

    // Joints of the cymbals in a drum kit.
    const Joint CymbalRight = Joint.EarRight;
    const Joint CymbalLeft = Joint.EarLeft;

    /// <summary>Colours of the notes on an instrument, from the first to the eighth note of the scale.</summary>
    internal static readonly Colour[] NoteColours =
        [Palette.Poppy, Palette.Carrot, Palette.Honey, Palette.Lime, Palette.Lagoon, Palette.Sky, Palette.Ocean, Palette.Plum];

    static readonly Paint gold = Palette.Honey.Mix(Palette.Carrot, .15f);

    /// <summary>Indices of the white keys within an octave that have a black key to their right.</summary>
    static readonly int[] keysBeforeBlackKey = [0, 1, 3, 4, 5];

    /// <summary>Joints of the rig that animate the white keys of a piano: key <c>i</c> follows joint <c>i % 4</c>.</summary>
    static readonly Joint[] keyJoints = [Joint.ArmLeft, Joint.HandLeft, Joint.HandRight, Joint.ArmRight];


    public static void DrawDrumShell(MeshBuilder mesh, float radius, float height, Colour shell, Colour trim, bool strings = false)
    {
        mesh.SetPaint(shell).AddRevolved(segments: 34, edgeRadius: .03f, new(0, .04f), new(radius, .04f), new(radius, height - .04f),
            new(0, height - .04f));
        mesh.SetPaint(Palette.Milk.WithGloss(.25f)).AddRevolved(new(0, height - .06f, 0), segments: 34, edgeRadius: .02f,
            new(0, 0), new(radius * .97f, 0), new(radius * .95f, .05f), new(0, .05f));
        foreach (float y in stackalloc[] { .06f, height - .07f })
            using (mesh.PushTransform(0, y, 0)) mesh.SetPaint(trim).AddFlatRing(radius + .01f, thickness: .06f, segments: 30);
        mesh.SetPaint(trim);
        if (mesh.Level == DetailLevel.Far || !strings) return;
        DrawDrumStrings(mesh, radius, height);
    }

    static void DrawDrumStrings(MeshBuilder mesh, float radius, float height)
    {
        int count = (int)(radius * 11);
        for (int i = 0; i < count; i++)
        {
            Vector2 low = Angle.Direction(i * 360f / count) * (radius + .02f);
            Vector2 top = Angle.Direction((i + .5f) * 360f / count) * (radius + .02f);
            Vector2 next = Angle.Direction((i + 1) * 360f / count) * (radius + .02f);
            mesh.AddTube(radius: .022f, segments: 4, new(low.X, .08f, low.Y), new(top.X, height - .1f, top.Y));
            mesh.AddTube(radius: .022f, segments: 4, new(top.X, height - .1f, top.Y), new(next.X, .08f, next.Y));
        }
    }

    public static void DrawStick(MeshBuilder mesh, Vector3 from, Vector3 to, Colour tip)
    {
        mesh.SetPaint(wood.WithGloss(.4f)).AddTube(radius: .035f, segments: 7, from, to);
        mesh.SetPaint(tip).AddSphere(to, radius: .08f, detail: 4);
    }

    /// <summary>Creates a drum.</summary>
    /// <param name="hasSticks">Whether the drum has two sticks, which play while the animator parameter "IsWorking" is true.</param>
    public static Toy CreateDrum(Colour shell, Colour trim, bool hasSticks)
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh => DrawDrumShell(mesh, radius: .75f, height: .85f, shell, trim, strings: true)));
        var stick = Model.Create(mesh => DrawStick(mesh, new(.7f, .42f, -.1f), new(-.12f, .02f, 0), Palette.Poppy));
        if (hasSticks) model.AddLimbPair(Joint.ArmRight, Joint.Body, new(.3f, .93f, -.05f), stick);
        return Toy.CreateWorkingToy("Drum", model, seconds: 1,
        [
            Rotate(Joint.ArmRight, z: Beat(-26, cycles: 4)),
            Rotate(Joint.ArmLeft, z: Beat(26, cycles: 4, phase: .5f)),
            Squash(Joint.Body, Bounce(.02f, count: 8)),
        ]);
    }

    public static void DrawCymbal(MeshBuilder mesh, float radius) =>
        mesh.SetPaint(gold).AddRevolved(segments: 32, edgeRadius: .01f,
            new(0, .0f), new(radius, 0), new(radius, .025f), new(radius * .3f, .08f), new(radius * .2f, .15f), new(0, .17f));

    /// <summary>Creates a drum kit with one large and four small drums, and two cymbals that swing while "IsWorking" is true.</summary>
    public static Toy CreateDrumKit(Colour shell)
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            DrawBassDrum(mesh, shell);
            DrawSmallDrums(mesh, shell);
            DrawStands(mesh);
        }));
        model.AddLimbPair(CymbalRight, Joint.Body, new(1.75f, 2.68f, .95f), Model.Create(mesh =>
        {
            using (mesh.PushTransform(Vector3.Zero, pitch: -16)) DrawCymbal(mesh, radius: .62f);
        }));
        return Toy.CreateWorkingToy("Drum kit", model, seconds: 1,
        [
            Rotate(CymbalRight, z: Swing(9, cycles: 3)),
            Rotate(CymbalLeft, x: Swing(4, cycles: 2), z: Swing(9, cycles: 3, phase: .5f)),
            Squash(Joint.Body, Bounce(.012f, count: 4)),
        ], new Socket(SocketKind.Stand, new(0, 0, 1.7f), new(0, 180, 0)));
    }

    static void DrawBassDrum(MeshBuilder mesh, Colour shell)
    {
        using (mesh.PushTransform(new Vector3(0, .9f, .45f), pitch: -90))
            DrawDrumShell(mesh, radius: .88f, height: .95f, shell, Palette.Milk);
        mesh.SetPaint(shell).AddExtruded(new(0, .9f, -.53f), Symbols.CreateStar(mesh, radius: .5f), thickness: .05f, edgeRadius: .02f);
        mesh.SetPaint(HandTools.Steel)
            .ForBothSides(.75f, x => mesh.AddTube(radius: .05f, segments: 6, new(x, .5f, -.1f), new(x * 1.45f, .05f, -.45f)));
    }

    static void DrawSmallDrums(MeshBuilder mesh, Colour shell)
    {
        mesh.ForBothSides(.5f, x =>
        {
            using (mesh.PushTransform(new Vector3(x, 1.72f, .05f), pitch: -24, roll: x * -14))
                DrawDrumShell(mesh, radius: .44f, height: .5f, shell, Palette.Milk);
        });
        using (mesh.PushTransform(new Vector3(-1.45f, .55f, .35f), pitch: -8))
            DrawDrumShell(mesh, radius: .5f, height: .42f, shell, Palette.Milk);
        using (mesh.PushTransform(new Vector3(1.5f, 0, .35f), pitch: -3))
            DrawDrumShell(mesh, radius: .58f, height: .95f, shell, Palette.Milk);
    }

    static void DrawStands(MeshBuilder mesh)
    {
        mesh.SetPaint(HandTools.Steel);
        foreach (var direction in Angle.Directions(3, startAngle: 90))
            mesh.AddTube(radius: .04f, segments: 6, new(-1.45f + direction.X * .4f, .04f, .35f + direction.Y * .4f),
                new(-1.45f, .6f, .35f));
        mesh.ForBothSides(1.75f, x =>
        {
            mesh.AddTube(radius: .04f, segments: 6, new(x, .1f, .95f), new(x, 2.7f, .95f));
            foreach (var direction in Angle.Directions(3))
                mesh.AddTube(radius: .04f, segments: 6, new(x + direction.X * .42f, .04f, .95f + direction.Y * .42f), new(x, .5f, .95f));
        });
    }

    /// <summary>Draws an upright guitar.</summary>
    public static void DrawGuitar(MeshBuilder mesh, Colour colour)
    {
        using var _ = mesh.PushTransform(0, .47f, 0, yaw: 180);
        using (mesh.PushTransform(Vector3.Zero, roll: -90)) People.Props.AddGuitar(mesh, colour);
    }

    public static void DrawViolin(MeshBuilder mesh, Colour colour)
    {
        DrawViolinBody(mesh, colour);
        DrawViolinNeck(mesh);
        DrawViolinBow(mesh);
    }

    static void DrawViolinBody(MeshBuilder mesh, Colour colour)
    {
        var body = Outline.SmoothClosed([.. Angle.Directions(mesh.GetStepCount(34, min: 16), startAngle: 90).Select(GetBodyPoint)]);
        mesh.SetPaint(colour).AddExtruded(body, thickness: .2f, edgeRadius: .07f);

        static Vector2 GetBodyPoint(Vector2 direction)
        {
            float waist = MathF.Exp(-26 * (direction.Y - .08f) * (direction.Y - .08f));
            return new(direction.X * (.4f - .06f * direction.Y - .14f * waist), .55f + direction.Y * .53f);
        }
    }

    static void DrawViolinNeck(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Night).AddBox(0, 1.18f, -.1f, new(.11f, .95f, .09f), edgeRadius: .035f);
        mesh.AddBox(0, .22f, -.12f, new(.13f, .28f, .05f), edgeRadius: .02f);
        mesh.SetPaint(Palette.Cocoa).AddBox(0, 1.72f, -.06f, new(.13f, .22f, .13f), edgeRadius: .05f);
        mesh.AddSphere(new(0, 1.85f, -.04f), radius: .09f, detail: 4);
        foreach (float y in stackalloc[] { 1.66f, 1.78f })
            mesh.AddTube(radius: .028f, segments: 5, new(-.15f, y, -.06f), new(.15f, y, -.06f));
        mesh.SetPaint(Palette.Straw).AddBox(0, .48f, -.14f, new(.2f, .04f, .08f), edgeRadius: .015f, steps: 1);
        if (mesh.Level == DetailLevel.Near) DrawViolinStrings(mesh);
    }

    static void DrawViolinStrings(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk);
        for (int i = -1; i < 2; i++)
            mesh.AddTube(radius: .007f, segments: 3, new(i * .03f, .3f, -.16f), new(i * .025f, 1.65f, -.15f));
    }

    static void DrawViolinBow(MeshBuilder mesh)
    {
        using (mesh.PushTransform(new Vector3(.5f, 0, 0), roll: -9))
        {
            mesh.SetPaint(Palette.Cocoa).AddTube(radius: .028f, segments: 6, new(0, .03f, 0), new(.05f, .9f, 0), new(0, 1.75f, 0));
            mesh.SetPaint(Palette.Milk).AddTube(radius: .018f, segments: 5, new(-.06f, .08f, 0), new(-.06f, 1.7f, 0));
        }
    }

    /// <summary>Returns the x coordinate of a white piano key's centre.</summary>
    static float GetKeyX(float index, int count, float keyWidth) => (index - (count - 1) / 2f) * keyWidth;

    static void DrawWhiteKey(MeshBuilder mesh, int i, int count, float keyWidth, float depth) =>
        mesh.SetPaint(Palette.Milk)
            .AddStandingBox(GetKeyX(i, count, keyWidth), 0, 0, new(keyWidth - .02f, .12f, depth), edgeRadius: .035f, steps: 1);

    /// <summary>Draws the black keys of a piano.</summary>
    static void DrawBlackKeys(MeshBuilder mesh, int count, float keyWidth, float depth)
    {
        if (mesh.Level == DetailLevel.Far) return;
        for (int i = 0; i < count - 1; i++)
            if (keysBeforeBlackKey.Contains(i % 7))
                mesh.SetPaint(Palette.Night).AddStandingBox(GetKeyX(i + .5f, count, keyWidth), .08f, depth * .2f,
                    new(keyWidth * .56f, .12f, depth * .6f), edgeRadius: .03f, steps: 1);
    }

    /// <summary>Creates a piano that plays by itself while "IsWorking" is true.</summary>
    public static Toy CreatePiano(Colour colour)
    {
        const int Keys = 15;
        const float KeyWidth = .205f, Depth = .78f;
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            DrawPianoCase(mesh, colour);
            using (mesh.PushTransform(0, 1.36f, -.42f)) DrawBlackKeys(mesh, Keys, KeyWidth, Depth);
            DrawSheetMusic(mesh);
            mesh.SetPaint(gold).ForBothSides(.16f, x => mesh.AddTube(radius: .05f, segments: 6, new(x, .12f, .1f), new(x, .1f, -.12f)));
        }));
        for (int i = 0; i < keyJoints.Length; i++)
        {
            model.AddBone(keyJoints[i], Joint.Body, new(0, 1.36f, -.42f));
            model.AddPart(keyJoints[i], CreateKeyGroup(i));
        }
        return Toy.CreateWorkingToy("Piano", model, seconds: 2,
        [
            .. keyJoints.Select((key, i) => Move(key, y: Beat(-.055f, cycles: 4, phase: i * .27f))),
            Squash(Joint.Body, Swing(.006f, cycles: 4)),
        ], new Socket(SocketKind.Hold, new(0, 2.99f, .45f), ParentJoint: Joint.Body, CustomName: "Top"));

        // The white keys move in groups, because there are not enough joints for all. Neighbouring keys are in different groups.
        Model CreateKeyGroup(int group) => Model.Create(mesh =>
        {
            for (int i = group; i < Keys; i += keyJoints.Length) DrawWhiteKey(mesh, i, Keys, KeyWidth, Depth);
        });
    }

    static void DrawPianoCase(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour);
        mesh.AddStandingBox(0, .1f, .5f, new(3.6f, 2.75f, .75f), edgeRadius: .12f, steps: 3);
        mesh.AddStandingBox(0, 2.78f, .45f, new(3.85f, .2f, 1), edgeRadius: .09f);
        mesh.AddStandingBox(0, 1.15f, -.3f, new(3.6f, .22f, 1.2f), edgeRadius: .09f);
        mesh.ForBothSides(1.68f, x =>
        {
            mesh.AddStandingBox(x, 1.2f, -.3f, new(.26f, .42f, 1.2f), edgeRadius: .1f);
            mesh.AddRevolved(new(x, 0, -.68f), segments: 14, edgeRadius: .05f, new(0, 0), new(.14f, 0), new(.1f, .2f),
                new(.16f, 1.15f), new(0, 1.15f));
        });
    }

    static void DrawSheetMusic(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.1f));
        mesh.ForBothSides(.34f, x =>
        {
            using (mesh.PushTransform(new Vector3(x, 2.2f, .02f), pitch: 9))
                mesh.AddBox(new(.64f, .72f, .05f), edgeRadius: .02f, steps: 1);
        });
        mesh.SetPaint(Palette.Night);
        foreach (var (x, y) in new[] { (-.5f, 2.3f), (-.28f, 2.2f), (.2f, 2.15f), (.45f, 2.32f) })
        {
            mesh.AddSphere(new(x, y, -.03f), new Vector3(.055f, .045f, .02f), detail: 3);
            mesh.AddTube(radius: .012f, segments: 4, new(x + .045f, y, -.03f), new(x + .045f, y + .2f, -.01f));
        }
    }

    public static void DrawKeyboard(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddStandingBox(new(2.6f, .24f, 1), edgeRadius: .1f, steps: 3);
        using (mesh.PushTransform(0, .16f, -.18f))
        {
            for (int i = 0; i < 10; i++) DrawWhiteKey(mesh, i, 10, .23f, depth: .55f);
            DrawBlackKeys(mesh, 10, .23f, depth: .55f);
        }
        for (int i = 0; i < 5; i++)
            mesh.SetPaint(NoteColours[i]).AddSphere(new(-1 + i * .2f, .25f, .32f), new Vector3(.075f, .05f, .075f), detail: 4);
        mesh.SetPaint(Palette.Night).AddBox(.6f, .24f, .32f, new(.9f, .05f, .2f), edgeRadius: .02f, steps: 1);
    }

    /// <summary>Draws a xylophone with eight coloured bars and a beater.</summary>
    public static void DrawXylophone(MeshBuilder mesh)
    {
        using (mesh.PushTransform(new Vector3(0, .14f, 0), pitch: 90))
            mesh.SetPaint(wood.WithGloss(.4f)).AddExtruded(
                mesh.RoundedOutline(.1f, new(-1.2f, -.55f), new(1.2f, -.3f), new(1.2f, .3f), new(-1.2f, .55f)),
                thickness: .2f, edgeRadius: .07f,
                mesh.RoundedOutline(.08f, new(-1, -.28f), new(1, -.1f), new(1, .1f), new(-1, .28f)));
        for (int i = 0; i < 8; i++)
        {
            float x = -1 + i * .285f;
            float depth = 1.6f - i * .1f;
            mesh.SetPaint(NoteColours[i]).AddBox(x, .32f, 0, new(.235f, .12f, depth), edgeRadius: .05f);
            mesh.SetPaint(Palette.Milk);
            foreach (float z in stackalloc[] { -1f, 1f })
                mesh.AddSphere(new(x, .385f, z * depth * .38f), new Vector3(.04f, .025f, .04f), detail: 3);
        }
        DrawStick(mesh, new(.95f, .48f, -.75f), new(-.1f, .46f, -.28f), Palette.Poppy);
    }

    public static void DrawTrumpet(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(0, -.11f, 0);
        DrawTrumpetTube(mesh);
        DrawValves(mesh);
        DrawMouthpiece(mesh);
    }

    static void DrawTrumpetTube(MeshBuilder mesh)
    {
        using (mesh.PushTransform(new Vector3(-.35f, .62f, 0), roll: 90))
            mesh.SetPaint(gold).AddRevolved(segments: 28, mesh.CreateSmoothProfile(
                new(.06f, -.3f), new(.07f, .1f), new(.12f, .4f), new(.24f, .62f), new(.46f, .76f), new(.44f, .8f), new(.2f, .66f),
                new(.05f, .45f)));
        mesh.AddTube(radius: .055f, segments: 8, new(1.1f, .62f, 0), new(-.2f, .62f, 0));
        mesh.AddTube(radius: .055f, segments: 8,
            new(-.1f, .62f, 0), new(-.25f, .55f, 0), new(-.25f, .32f, 0), new(-.1f, .24f, 0), new(.55f, .24f, 0),
            new(.7f, .32f, 0), new(.7f, .55f, 0), new(.6f, .62f, 0));
    }

    static void DrawValves(MeshBuilder mesh)
    {
        for (int i = 0; i < 3; i++)
        {
            float x = .08f + i * .18f;
            mesh.SetPaint(gold)
                .AddCylinder(new(x, .12f, 0), radius: .075f, height: .62f, edgeRadius: .03f, segments: 14);
            mesh.SetPaint(NoteColours[i * 2]).AddRevolved(new(x, .74f, 0), segments: 14, edgeRadius: .03f,
                new(0, 0), new(.03f, 0), new(.03f, .08f), new(.08f, .1f), new(.08f, .15f), new(0, .16f));
        }
    }

    static void DrawMouthpiece(MeshBuilder mesh)
    {
        using (mesh.PushTransform(new Vector3(1.1f, .62f, 0), roll: -90))
            mesh.SetPaint(HandTools.Steel)
                .AddRevolved(segments: 16, edgeRadius: .02f, new(0, 0), new(.06f, 0), new(.12f, .14f), new(.08f, .14f), new(0, .06f));
    }

    public static void DrawSaxophone(MeshBuilder mesh)
    {
        DrawSaxophoneTube(mesh);
        DrawSaxophoneBell(mesh);
        DrawSaxophoneMouthpiece(mesh);
        DrawSaxophoneKeys(mesh);
    }

    static void DrawSaxophoneMouthpiece(MeshBuilder mesh) =>
        mesh.SetPaint(Palette.Night).AddTube(radius: .05f, segments: 8, new(.48f, 1.72f, 0), new(.72f, 1.66f, 0));

    static void DrawSaxophoneTube(MeshBuilder mesh) => mesh.SetPaint(gold).AddTaperedTube(startRadius: .06f, endRadius: .19f, segments: 12,
        new(.5f, 1.72f, 0), new(.28f, 1.75f, 0), new(.16f, 1.5f, 0), new(.16f, .6f, 0), new(.02f, .2f, 0),
        new(-.32f, .24f, 0), new(-.45f, .55f, 0));

    static void DrawSaxophoneBell(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(new Vector3(-.47f, .6f, 0), roll: 9);
        mesh.AddRevolved(segments: 24, mesh.CreateSmoothProfile(
            new(.18f, -.1f), new(.2f, .15f), new(.34f, .42f), new(.32f, .44f), new(.16f, .2f), new(0, .1f)));
    }

    static void DrawSaxophoneKeys(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk;
        for (int i = 0; i < 5; i++)
            using (mesh.PushTransform(.16f, .65f + i * .19f, -.16f + i * .012f))
                mesh.AddUprightDisc(radius: .06f, thickness: .05f, edgeRadius: .02f, segments: 12);
    }

    /// <summary>Draws an upright tambourine.</summary>
    public static void DrawTambourine(MeshBuilder mesh, Colour colour)
    {
        using var _ = mesh.PushTransform(0, .73f, 0);
        using (mesh.PushTransform(new Vector3(0, 0, -.14f), pitch: 90))
            mesh.SetPaint(colour).AddRevolved(segments: 32, edgeRadius: .03f, new(.52f, 0), new(.6f, 0), new(.6f, .28f), new(.52f, .28f));
        DrawDrumhead(mesh);
        DrawJingles(mesh);
        mesh.SetPaint(Palette.Poppy)
            .AddExtruded(new(0, 0, -.14f), Symbols.CreateHeart(mesh, radius: .22f), thickness: .03f, edgeRadius: .01f);
    }

    static void DrawDrumhead(MeshBuilder mesh)
    {
        using (mesh.PushTransform(0, 0, -.1f))
            mesh.SetPaint(Palette.Milk.WithGloss(.25f)).AddUprightDisc(radius: .55f, thickness: .03f, edgeRadius: .01f, segments: 28);
    }

    static void DrawJingles(MeshBuilder mesh)
    {
        Vector2[] jingle = [new(0, -.015f), new(.14f, -.015f), new(.14f, .015f), new(0, .015f)];
        mesh.SetPaint(gold);
        foreach (var direction in Angle.Directions(6, startAngle: 30))
            foreach (float z in stackalloc[] { -.035f, .045f })
                using (mesh.PushTransform(new Vector3(direction * .59f, z), pitch: -90))
                    mesh.AddRevolved(segments: 14, edgeRadius: .01f, jingle);
    }

    public static void DrawMaracas(MeshBuilder mesh, Colour first, Colour second)
    {
        foreach (var (x, lean, colour) in new[] { (-.22f, 14f, first), (.22f, -14f, second) })
            using (mesh.PushTransform(new Vector3(x, .04f, 0), roll: lean))
            {
                mesh.SetPaint(wood.WithGloss(.4f))
                    .AddRevolved(segments: 14, edgeRadius: .03f, new(0, 0), new(.065f, 0), new(.055f, .65f), new(0, .65f));
                mesh.SetPaint(colour).AddSphere(new(0, .9f, 0), new Vector3(.26f, .33f, .26f), detail: 8);
                mesh.SetPaint(Palette.Milk).AddRevolved(new(0, .86f, 0), segments: 26, edgeRadius: .02f,
                    new(.2f, 0), new(.268f, 0), new(.268f, .07f), new(.2f, .07f));
                foreach (var (i, direction) in Angle.Directions(6).Index())
                    mesh.SetPaint(Palette.Honey).AddDot(direction.AtRadius(.225f, 1.06f),
                        new(direction.X, .8f, direction.Y), radius: .04f, detail: 2);
            }
    }

    public static void DrawTriangle(MeshBuilder mesh)
    {
        mesh.SetPaint(HandTools.Steel).AddTube(radius: .05f, segments: 8, new(-.12f, .08f, 0), new(.62f, .08f, 0));
        mesh.AddTube(radius: .05f, segments: 8, new(.62f, .08f, 0), new(0, 1.12f, 0));
        mesh.AddTube(radius: .05f, segments: 8, new(0, 1.12f, 0), new(-.62f, .08f, 0));
        mesh.SetPaint(Palette.Poppy).AddTube(radius: .02f, segments: 5, new(0, 1.12f, 0), new(.05f, 1.3f, 0), new(0, 1.42f, 0));
        mesh.SetPaint(HandTools.Steel).AddTube(radius: .035f, segments: 6, new(.35f, .75f, -.12f), new(.95f, 1, -.15f));
        mesh.SetPaint(Palette.Poppy).AddTube(radius: .05f, segments: 7, new(.78f, .93f, -.142f), new(1, 1.02f, -.152f));
    }

    public static void DrawRecorder(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddRevolved(segments: 18, mesh.CreateSmoothProfile(
            new(.06f, 0), new(.13f, .02f), new(.11f, .2f), new(.1f, .35f), new(.09f, 1), new(.11f, 1.1f), new(.115f, 1.3f),
            new(.05f, 1.55f), new(0, 1.56f)));
        mesh.SetPaint(Palette.Milk);
        foreach (float y in stackalloc[] { .32f, 1.08f })
            mesh.AddRevolved(new(0, y, 0), segments: 18, edgeRadius: .015f, new(.06f, 0), new(.125f, 0), new(.125f, .07f), new(.06f, .07f));
        mesh.SetPaint(Palette.Night);
        for (int i = 0; i < 5; i++) mesh.AddDot(new(0, .45f + i * .12f, -.092f), -Vector3.UnitZ, radius: .032f, detail: 3);
        mesh.AddBox(0, 1.24f, -.1f, new(.08f, .07f, .05f), edgeRadius: .02f, steps: 1);
    }

    /// <summary>Creates an accordion whose bellows move while "IsWorking" is true.</summary>
    public static Toy CreateAccordion(Colour colour)
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh => DrawMelodySide(mesh, colour)));
        model.AddBone(Joint.Stick, Joint.Body, new(-.42f, 0, 0));
        model.AddPart(Joint.Stick, Model.Create(mesh => DrawBellows(mesh, colour)));
        model.AddBone(Joint.HandRight, Joint.Body, new(.42f, 0, 0));
        model.AddPart(Joint.HandRight, Model.Create(mesh => DrawBassSide(mesh, colour)));
        return Toy.CreateWorkingToy("Accordion", model, seconds: 2, [PullBellows]);

        static void PullBellows(Pose pose, float time, float clipSeconds)
        {
            float extension = .5f - .5f * MathF.Cos(time / clipSeconds * MathF.Tau);
            pose.Scale(Joint.Stick, 1 + .75f * extension, 1, 1);
            pose.Move(Joint.HandRight, x: .62f * extension);
        }
    }

    static void DrawMelodySide(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddStandingBox(-.62f, 0, 0, new(.42f, 1.3f, .7f), edgeRadius: .12f, steps: 3);
        mesh.SetPaint(Palette.Milk);
        for (int i = 0; i < 8; i++) mesh.AddBox(-.66f, .16f + i * .14f, -.37f, new(.3f, .115f, .08f), edgeRadius: .03f, steps: 1);
    }

    static void DrawBellows(MeshBuilder mesh, Colour colour)
    {
        for (int i = 0; i < 7; i++)
        {
            bool isOuterFold = i % 2 == 0;
            mesh.Paint = (isOuterFold ? Palette.Milk : Palette.Night.Mix(colour, .4f)).WithGloss(.2f);
            Vector3 size = isOuterFold ? new(.1f, 1.2f, .62f) : new(.1f, 1.05f, .5f);
            mesh.AddBox(.06f + i * .11f, .65f, 0, size, edgeRadius: .03f, steps: 1);
        }
    }

    static void DrawBassSide(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddStandingBox(.17f, 0, 0, new(.34f, 1.3f, .7f), edgeRadius: .12f, steps: 3);
        for (int i = 0; i < 12; i++)
            mesh.SetPaint(NoteColours[i % 8]).AddSphere(new(.09f + i % 2 * .16f, .22f + i / 2 * .17f, -.35f), radius: .05f, detail: 3);
    }

    /// <summary>Creates a music box with a dancer, who rises and spins as the lid opens.</summary>
    public static Toy CreateMusicBox(Colour colour)
    {
        const float FoldedDancerScale = .35f;
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh => DrawMusicBox(mesh, colour)));
        model.AddBone(Joint.Lid, Joint.Body, new(0, .62f, .5f));
        model.AddPart(Joint.Lid, Model.Create(mesh => DrawMusicBoxLid(mesh, colour)));
        model.AddBone(Joint.Turret, Joint.Body, new(0, .36f, 0));
        model.AddPart(Joint.Turret, Model.Create(DrawDancer));
        model.AddBone(Joint.HandRight, Joint.Body, new(.66f, .3f, 0));
        model.AddPart(Joint.HandRight, Model.Create(DrawCrank));
        return new()
        {
            Name = "Music box", RiggedModel = model,
            Controller = WorkControllers.CreateOpenable(Clip.Loop("Music box", seconds: 4, PosePlaying), seconds: .8f, PoseOpening),
        };

        // Poses a music box that plays. While the lid is closed, the dancer is scaled down to fit below it.
        static void PosePlaying(Pose pose, float t)
        {
            pose.Rotate(Joint.Turret, y: 90 * t);
            pose.Rotate(Joint.HandRight, x: 90 * t);
            ScaleDancer(pose, FoldedDancerScale);
        }

        static void PoseOpening(Pose pose, float open)
        {
            pose.Rotate(Joint.Lid, x: 102 * open);
            ScaleDancer(pose, FoldedDancerScale + .65f * open);
        }

        static void ScaleDancer(Pose pose, float scale) => pose.Scale(Joint.Turret, scale, scale, scale);
    }

    static void DrawMusicBox(MeshBuilder mesh, Colour colour)
    {
        Storage.DrawOpenBox(mesh.SetPaint(colour), width: 1.25f, height: .62f, depth: 1.05f, thickness: .1f);
        mesh.SetPaint(Palette.Poppy.WithGloss(.08f)).AddStandingBox(0, .1f, 0, new(1.08f, .28f, .88f), edgeRadius: .03f);
        mesh.SetPaint(Palette.Honey)
            .AddExtruded(new(0, .32f, -.53f), Garden.CreatePetals(mesh, 5, inner: .08f, outer: .18f), thickness: .05f, edgeRadius: .02f);
    }

    static void DrawMusicBoxLid(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour.Mix(Palette.Milk, .15f)).AddBox(0, .08f, -.5f, new(1.3f, .2f, 1.1f), edgeRadius: .08f, steps: 3);
        mesh.SetPaint(Palette.Sky.Mix(Palette.Milk, .5f)).AddBox(0, -.03f, -.5f, new(1, .04f, .8f), edgeRadius: .015f, steps: 1);
    }

    static void DrawDancer(MeshBuilder mesh)
    {
        Vector2[] pedestal = [new(0, 0), new(.14f, 0), new(.14f, .04f), new(0, .04f)];
        Vector2[] dress = [new(0, .02f), new(.22f, 0), new(.07f, .14f), new(.06f, .26f), new(0, .27f)];
        mesh.SetPaint(Palette.Honey).AddRevolved(segments: 18, edgeRadius: .02f, pedestal);
        mesh.SetPaint(Palette.Blossom).AddRevolved(new(0, .1f, 0), segments: 20, edgeRadius: .02f, dress);
        DrawHeadAndLimbs(mesh);
        DrawHairWithBun(mesh);
    }

    static void DrawHeadAndLimbs(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Straw.Mix(Palette.Carrot, .25f).WithGloss(.3f)).AddSphere(new(0, .44f, 0), radius: .085f, detail: 5);
        foreach (float side in stackalloc[] { -1f, 1f }) DrawRaisedArm(side);
        // The dancer stands on one leg.
        mesh.AddTube(radius: .025f, segments: 5, new(0, .03f, 0), new(0, .14f, 0));

        void DrawRaisedArm(float side) =>
            mesh.AddTube(radius: .022f, segments: 5, new(side * .05f, .3f, 0), new(side * .12f, .45f, 0), new(side * .03f, .6f, 0));
    }

    static void DrawHairWithBun(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Cocoa).AddSphere(new(0, .47f, .02f), radius: .085f, detail: 4);
        mesh.AddSphere(new(0, .56f, .02f), radius: .04f, detail: 3);
    }

    static void DrawCrank(MeshBuilder mesh)
    {
        mesh.SetPaint(gold).AddTube(radius: .035f, segments: 7, new(-.05f, 0, 0), new(.14f, 0, 0), new(.14f, .2f, 0), new(.28f, .2f, 0));
    }

    public static void DrawMicrophone(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour)
            .AddRevolved(segments: 18, edgeRadius: .03f, new(0, 0), new(.09f, 0), new(.13f, .72f), new(.17f, .78f), new(0, .78f));
        mesh.SetPaint(Palette.Honey).AddBox(0, .48f, -.12f, new(.06f, .12f, .04f), edgeRadius: .015f, steps: 1);
        DrawMicrophoneHead(mesh);
    }

    static void DrawMicrophoneHead(MeshBuilder mesh)
    {
        const float HeadHeight = .93f;
        const float HeadRadius = .21f;
        mesh.SetPaint(HandTools.Steel).AddSphere(new(0, HeadHeight, 0), HeadRadius, detail: 7);
        if (mesh.Level == DetailLevel.Far) return;
        mesh.SetPaint(Palette.Night.Mix(Palette.Milk, .4f));
        foreach (float y in stackalloc[] { .84f, HeadHeight, 1.02f })
        {
            float offset = y - HeadHeight;
            float ringRadius = MathF.Sqrt(HeadRadius * HeadRadius - offset * offset);
            using var _ = mesh.PushTransform(0, y, 0);
            mesh.AddFlatRing(ringRadius, thickness: .012f, segments: 20);
        }
    }

    public static void DrawMicrophoneStand(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(Palette.Night).AddRevolved(segments: 24, edgeRadius: .05f,
            new(0, 0), new(.5f, 0), new(.46f, .1f), new(.06f, .16f), new(.045f, 2), new(0, 2));
        using (mesh.PushTransform(new Vector3(0, 1.95f, .1f), pitch: -38)) DrawMicrophone(mesh, colour);
    }

    public static void DrawSpeaker(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddStandingBox(new(1.3f, 2.2f, 1), edgeRadius: .14f, steps: 3);
        foreach (var (y, size) in new[] { (.72f, .48f), (1.65f, .3f) })
            using (mesh.PushTransform(0, y, -.48f))
            {
                mesh.SetPaint(Palette.Night).AddUprightDisc(size, thickness: .08f, edgeRadius: .03f, segments: 30);
                mesh.SetPaint(HandTools.Steel);
                using (mesh.PushTransform(0, 0, -.06f)) mesh.AddUprightRing(size * .96f, thickness: .04f, segments: 28);
                using (mesh.PushTransform(0, 0, -.07f))
                    mesh.SetPaint(Palette.Honey).AddSphere(default, new Vector3(size * .42f, size * .42f, .08f), detail: 5);
            }
    }

    /// <summary>Creates a hand bell that rings while "IsWorking" is true.</summary>
    public static Toy CreateBell(Colour handle)
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddBone(Joint.Body, Joint.Root, new(0, 1.05f, 0));
        model.AddPart(Joint.Body, Model.Create(mesh => DrawHandBell(mesh, handle)));
        model.AddBone(Joint.Tail, Joint.Body, new(0, -.4f, 0));
        model.AddPart(Joint.Tail, Model.Create(mesh =>
        {
            mesh.SetPaint(HandTools.Steel).AddTube(radius: .025f, segments: 5, default, new(0, -.5f, 0));
            mesh.AddSphere(new(0, -.55f, 0), radius: .1f, detail: 4);
        }));
        return Toy.CreateWorkingToy("Bell", model, seconds: 1,
        [
            Rotate(Joint.Body, z: Swing(24, cycles: 2)),
            Rotate(Joint.Tail, z: Swing(30, cycles: 2, phase: -.2f)),
        ]);
    }

    static void DrawHandBell(MeshBuilder mesh, Colour handle)
    {
        using var _ = mesh.PushTransform(0, -1.05f, 0);
        mesh.SetPaint(gold).AddRevolved(segments: 28, mesh.CreateSmoothProfile(
            new(.3f, .12f), new(.46f, .1f), new(.42f, .2f), new(.28f, .42f), new(.22f, .66f), new(.1f, .8f), new(0, .81f)));
        mesh.SetPaint(handle).AddRevolved(new(0, .76f, 0), segments: 16, mesh.CreateSmoothProfile(
            new(0, 0), new(.08f, .02f), new(.065f, .12f), new(.1f, .32f), new(.06f, .44f), new(0, .46f)));
    }

    public static void DrawHarp(MeshBuilder mesh, Colour colour)
    {
        DrawHarpFrame(mesh, colour);
        DrawHarpStrings(mesh);
    }

    static void DrawHarpFrame(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddTaperedTube(startRadius: .17f, endRadius: .12f, segments: 12,
            new(-.75f, .25f, 0), new(-.45f, 1.2f, 0), new(-.1f, 2.2f, 0));
        mesh.AddTube(radius: .11f, segments: 10, new(-.1f, 2.2f, 0), new(.2f, 2.5f, 0), new(.55f, 2.35f, 0), new(.85f, 2.65f, 0));
        mesh.AddTube(radius: .09f, segments: 10, new(.82f, 2.62f, 0), new(.8f, .25f, 0));
        mesh.AddTube(radius: .14f, segments: 10, new(-.78f, .16f, 0), new(.8f, .16f, 0));
        mesh.AddSphere(new(.86f, 2.68f, 0), radius: .17f, detail: 5);
    }

    static void DrawHarpStrings(MeshBuilder mesh)
    {
        if (mesh.Level == DetailLevel.Far) return;
        for (int i = 0; i < 8; i++)
        {
            float x = -.28f + i * .125f;
            float bottom = MathF.Min(.28f, (x + .75f) * 1.05f + .2f);
            float top = x < -.1f ? 2.2f - (-.1f - x) * 2.8f : 2.3f + .17f * MathF.Sin((x + .1f) * 5);
            mesh.SetPaint(i % 3 == 0 ? Palette.Poppy : Palette.Milk).AddTube(radius: .014f, segments: 4, new(x, bottom, 0), new(x, top, 0));
        }
    }
}
