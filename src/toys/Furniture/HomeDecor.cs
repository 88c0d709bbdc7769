using static Toybox.Curves;

namespace Toybox.Toys.Furniture;

/// <summary>Models of lamps, mirrors, pictures, books, rugs and a fireplace.</summary>
static class HomeDecor
{
    const Joint Flames = Joint.Rotor;

    /// <summary>Height at which the curve of the fireplace's arch begins, in units.</summary>
    const float ArchHeight = 1.35f;

    static readonly Paint glow = Palette.Honey.Mix(Palette.Milk, .5f).WithGlow(.85f).WithGloss(.1f);

    public static void DrawFloorLamp(MeshBuilder mesh, Colour foot, Colour shade)
    {
        mesh.SetPaint(foot).AddRevolved(segments: 24, edgeRadius: .08f, new(0, 0), new(.62f, 0), new(.58f, .16f), new(.1f, .26f),
            new(.07f, 3.3f), new(0, 3.3f));
        mesh.SetPaint(shade.Mix(Palette.Milk, .25f).WithGlow(.7f).WithGloss(.1f))
            .AddRevolved(new(0, 2.95f, 0), segments: 28, edgeRadius: .08f, new(0, .1f), new(.92f, 0), new(.5f, 1.1f), new(0, 1.1f));
        mesh.SetPaint(foot).AddTube(radius: .025f, segments: 5, new(.3f, 3, -.2f), new(.3f, 2.5f, -.2f));
        mesh.AddSphere(new(.3f, 2.46f, -.2f), radius: .08f, detail: 3);
    }

    /// <summary>Draws a lamp that hangs down from the origin.</summary>
    public static void DrawCeilingLamp(MeshBuilder mesh, Colour shade)
    {
        mesh.SetPaint(Palette.Milk)
            .AddRevolved(new(0, -.16f, 0), segments: 18, edgeRadius: .05f, new(0, 0), new(.32f, .08f), new(.32f, .16f), new(0, .16f));
        mesh.AddTube(radius: .035f, segments: 6, new(0, -.1f, 0), new(0, -1.25f, 0));
        mesh.SetPaint(shade).AddRevolved(new(0, -2, 0), segments: 30, edgeRadius: .07f, new(.95f, 0), new(1, .06f), new(.42f, .74f),
            new(.16f, .9f), new(0, .9f));
        mesh.SetPaint(glow).AddSphere(new(0, -1.88f, 0), radius: .42f, detail: 7);
    }

    /// <summary>Draws an oval mirror on a stand.</summary>
    public static void DrawStandingMirror(MeshBuilder mesh, Colour frame)
    {
        mesh.SetPaint(frame.Mix(Palette.Night, .12f)).ForBothSides(1.12f, DrawPost);
        mesh.DrawAt(new(0, 1.95f, 0), mesh => DrawMirror(mesh, frame));

        void DrawPost(float x)
        {
            mesh.AddTube(radius: .1f, segments: 9, new(x, .1f, -.55f), new(x, .3f, 0), new(x, .1f, .55f));
            mesh.AddTube(radius: .1f, segments: 9, new(x, .25f, 0), new(x, 2.5f, 0));
            mesh.AddSphere(new(x, 1.95f, 0), radius: .17f, detail: 4);
        }
    }

    /// <summary>Draws an oval mirror that is centred on the origin.</summary>
    public static void DrawMirror(MeshBuilder mesh, Colour frame)
    {
        mesh.SetPaint(frame).AddExtruded(CreateOutline(inset: 0), thickness: .26f, edgeRadius: .08f, CreateOutline(inset: .22f));
        mesh.SetPaint(Palette.Sky.Mix(Palette.Milk, .62f)).AddExtruded(CreateOutline(inset: .17f), thickness: .1f, edgeRadius: .02f);
        mesh.SetPaint(Palette.Milk.WithGloss(.3f));
        DrawReflection(x: -.22f, length: .9f);
        DrawReflection(x: .08f, length: 1.25f);

        Outline CreateOutline(float inset) => mesh.CreateOval(halfWidth: 1 - inset, halfHeight: 1.45f - inset, steps: 28, min: 14);

        void DrawReflection(float x, float length)
        {
            using (mesh.PushTransform(new Vector3(x, .15f, -.05f), roll: -35))
                mesh.AddBox(new(.12f, length, .03f), edgeRadius: .012f, steps: 1);
        }
    }

    /// <summary>Draws a framed picture of a landscape, a boat or a flower.</summary>
    /// <param name="motif">0 for hills and a sun, 1 for a boat, 2 for a flower.</param>
    public static void DrawPicture(MeshBuilder mesh, Colour frame, int motif)
    {
        Action<MeshBuilder>[] motifs = [DrawHills, DrawBoat, DrawBlossom];
        Colour background = motif == 2 ? Palette.Milk : Palette.Sky;
        mesh.AddFramedPicture(width: 2.1f, height: 1.8f, frame, background, motifs[motif % motifs.Length]);
    }

    static void DrawHills(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Leaf).AddSphere(new(-.3f, -.52f, 0), new Vector3(.62f, .3f, .06f), detail: 6);
        mesh.SetPaint(Palette.Lime).AddSphere(new(.42f, -.58f, -.02f), new Vector3(.5f, .26f, .06f), detail: 6);
        mesh.SetPaint(Palette.Honey).AddSphere(new(.42f, .32f, 0), new Vector3(.22f, .22f, .06f), detail: 5);
    }

    static void DrawBoat(MeshBuilder mesh)
    {
        var hull = mesh.RoundedOutline(.06f, new(-.36f, -.42f), new(.36f, -.42f), new(.55f, -.14f), new(-.55f, -.14f));
        var sail = mesh.RoundedOutline(.05f, new(-.32f, -.08f), new(.34f, -.08f), new(0, .6f));
        mesh.SetPaint(Palette.Ocean).AddBox(0, -.5f, 0, new(1.66f, .42f, .06f), edgeRadius: .02f, steps: 1);
        mesh.SetPaint(Palette.Poppy).AddExtruded(hull, thickness: .1f, edgeRadius: .03f);
        mesh.SetPaint(Palette.Milk).AddExtruded(sail, thickness: .08f, edgeRadius: .03f);
    }

    static void DrawBlossom(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Poppy).AddExtruded(Garden.CreatePetals(mesh, 6, inner: .22f, outer: .56f), thickness: .1f, edgeRadius: .04f);
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, 0, -.06f), new Vector3(.2f, .2f, .06f), detail: 5);
    }

    /// <summary>Draws a pair of curtains on a rod. The rod is at the origin.</summary>
    public static void DrawCurtains(MeshBuilder mesh, float width, float height, Colour cloth)
    {
        float rodEnd = width / 2 + .3f;
        mesh.SetPaint(Palette.Cocoa.Mix(Palette.Carrot, .3f)).AddTube(radius: .1f, segments: 10, new(-rodEnd, 0, 0), new(rodEnd, 0, 0));
        mesh.ForBothSides(rodEnd + .1f, x => mesh.AddSphere(new(x, 0, 0), radius: .2f, detail: 5));
        mesh.ForBothSides(width / 2 - width * .14f, x =>
        {
            using (mesh.PushTransform(x, -.02f, 0)) mesh.AddCurtain(width * .3f, height, cloth);
            mesh.SetPaint(Palette.Milk.WithGloss(.2f)).AddBox(x, -height * .6f, 0, new(width * .32f, .18f, .5f), edgeRadius: .08f);
        });
    }

    public static RiggedModel CreateFireplace(Colour stone, Colour shelf)
    {
        var model = Bodywork.CreateStandingRig(mesh => DrawHearth(mesh, stone, shelf));
        model.AddMovingPart(Flames, new(0, .68f, .06f), mesh => DrawFlames(mesh, size: .85f));
        return model;
    }

    static void DrawHearth(MeshBuilder mesh, Colour stone, Colour shelf)
    {
        const float ArchRadius = 1.05f;
        var arc = mesh.GetArc(centre: new(0, ArchHeight), radii: new(ArchRadius), from: 0, to: 180, steps: 12, min: 6);
        var opening = mesh.RoundedOutline(.1f, [new(ArchRadius, .3f), .. arc, new(-ArchRadius, .3f)]);
        var wall = mesh.CreateRoundedRectangle(.12f, left: -2, bottom: 0, right: 2, top: 3);
        mesh.SetPaint(stone.WithGloss(.35f)).AddExtruded(wall, thickness: 1.2f, edgeRadius: .1f, opening);
        mesh.SetPaint(Palette.Night.WithGloss(0)).AddStandingBox(0, .1f, .55f, new(2.6f, 2.6f, .12f), edgeRadius: .02f, steps: 1);
        DrawBrickArch(mesh, stone);
        mesh.SetPaint(shelf).AddStandingBox(0, 2.95f, -.08f, new(4.5f, .28f, 1.6f), edgeRadius: .12f, steps: 3);
        mesh.AddStandingBox(0, 0, -.2f, new(4.4f, .24f, 1.9f), edgeRadius: .1f);
        DrawLogs(mesh);
    }

    static void DrawBrickArch(MeshBuilder mesh, Colour stone)
    {
        const float BrickAngle = 20, Gap = 1;
        if (mesh.Level == DetailLevel.Far) return;
        using var _ = mesh.PushTransform(0, ArchHeight, -.64f);
        for (int i = 0; i < 180 / BrickAngle; i++)
        {
            float start = i * BrickAngle;
            mesh.Paint = stone.Mix(i % 2 == 0 ? Palette.Milk : Palette.Poppy, .28f).WithGloss(.35f);
            var brick = Angle.RingSector(inner: 1.1f, outer: 1.5f, start + Gap, start + BrickAngle - Gap, mesh.GetStepCount(3));
            mesh.AddExtruded(mesh.RoundedOutline(.05f, brick), thickness: .16f, edgeRadius: .05f);
        }
    }

    static void DrawLogs(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Cocoa.WithGloss(.3f)).AddTube(radius: .17f, segments: 9, new(-.6f, .42f, -.1f), new(.6f, .42f, -.02f));
        mesh.AddTube(radius: .17f, segments: 9, new(-.5f, .44f, .28f), new(.55f, .44f, .2f));
        mesh.SetPaint(Palette.Cocoa.Mix(Palette.Straw, .3f).WithGloss(.3f))
            .AddTube(radius: .15f, segments: 9, new(-.45f, .7f, .2f), new(.4f, .68f, -.1f));
    }

    /// <summary>Draws three nested flames for a candle or a fireplace.</summary>
    public static void DrawFlames(MeshBuilder mesh, float size)
    {
        AddFlame(Palette.Poppy.Mix(Palette.Carrot, .1f).WithGlow(.6f, coloured: true), scale: 1, z: 0);
        AddFlame(Palette.Carrot.WithGlow(.6f, coloured: true), scale: .74f, z: -.16f);
        AddFlame(Palette.Honey.WithGlow(1), scale: .48f, z: -.3f);

        void AddFlame(Paint paint, float scale, float z)
        {
            using var position = mesh.PushTransform(new Vector3(0, 0, z * size), scale: size * scale);
            using var flatness = mesh.PushScale(z: .5f);
            DrawFlame(mesh.SetPaint(paint));
        }
    }

    static void DrawFlame(MeshBuilder mesh)
    {
        mesh.AddRevolved(segments: 20, Outline.SmoothOpen(
            new(0, 0), new(.36f, .04f), new(.52f, .3f), new(.42f, .68f), new(.2f, 1.05f), new(.06f, 1.4f), new(0, 1.45f)));
        if (mesh.Level != DetailLevel.Far) DrawSideTongues(mesh);
    }

    static void DrawSideTongues(MeshBuilder mesh)
    {
        foreach (float x in stackalloc[] { -.46f, .46f })
            using (mesh.PushTransform(new Vector3(x, .02f, 0), roll: x * -30, scale: .56f))
                mesh.AddRevolved(segments: 14, Outline.SmoothOpen(
                    new(0, 0), new(.36f, .04f), new(.5f, .3f), new(.36f, .75f), new(.08f, 1.3f), new(0, 1.35f)));
    }

    public static readonly Clip Flickering = Clip.Loop("Flickering", seconds: 2, (pose, t) =>
    {
        pose.Scale(Flames, 1 + .05f * SineWave(t, 3), 1 + .1f * SineWave(t, 2.5f, phase: .2f) + .05f * SineWave(t, 5), 1);
        pose.Rotate(Flames, z: 3 * SineWave(t, 1.5f));
    });

    public static void DrawVase(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddRevolved(segments: 26, mesh.CreateSmoothProfile(
            new(0, 0), new(.28f, 0), new(.32f, .03f), new(.5f, .4f), new(.46f, .7f), new(.24f, 1), new(.32f, 1.2f),
            new(.22f, 1.18f), new(0, .9f)));
        mesh.SetPaint(colour.Mix(Palette.Milk, .5f)).AddRevolved(new(0, .45f, 0), segments: 24, edgeRadius: .03f,
            new(.47f, 0), new(.52f, 0), new(.52f, .1f), new(.47f, .1f));
        AddFlower(lean: -24, height: .8f, Palette.Blossom, Palette.Honey);
        AddFlower(lean: 4, height: 1.1f, Palette.Poppy, Palette.Honey);
        AddFlower(lean: 26, height: .75f, Palette.Honey, Palette.Carrot);

        void AddFlower(float lean, float height, Colour petals, Colour centre)
        {
            using (mesh.PushTransform(new Vector3(0, .9f, 0), roll: -lean)) mesh.AddFlower(petals, centre, height);
        }
    }

    /// <summary>Draws a closed, upright book with a star on its cover.</summary>
    public static void DrawClosedBook(MeshBuilder mesh, Colour cover)
    {
        mesh.SetPaint(cover).AddStandingBox(new(1, 1.35f, .34f), edgeRadius: .07f);
        mesh.SetPaint(Palette.Milk.WithGloss(.2f)).AddStandingBox(.06f, .05f, 0, new(.94f, 1.25f, .24f), edgeRadius: .03f, steps: 1);
        mesh.SetPaint(Palette.Honey)
            .AddExtruded(new Vector3(0, .78f, -.17f), Symbols.CreateStar(mesh, radius: .3f), thickness: .07f, edgeRadius: .03f);
    }

    /// <summary>Draws an open book with a heart on the left page and text on the right page.</summary>
    public static void DrawOpenBook(MeshBuilder mesh, Colour cover)
    {
        mesh.SetPaint(cover).AddStandingBox(new(2, .07f, 1.4f), edgeRadius: .03f);
        mesh.SetPaint(Palette.Milk.WithGloss(.2f)).ForBothSides(.48f, DrawPage);
        using (mesh.PushTransform(new Vector3(-.5f, .17f, .05f), pitch: 90, roll: 6))
            mesh.SetPaint(Palette.Poppy).AddExtruded(Symbols.CreateHeart(mesh, radius: .26f), thickness: .05f, edgeRadius: .02f);
        mesh.SetPaint(Palette.Ocean.WithGloss(.2f));
        foreach (var (z, length) in new[] { (.36f, .62f), (.12f, .62f), (-.12f, .62f), (-.36f, .4f) })
            mesh.AddBox(.5f, .19f, z, new(length, .03f, .09f), edgeRadius: .012f, steps: 1);

        void DrawPage(float x)
        {
            using (mesh.PushTransform(new Vector3(x, .1f, 0), roll: x * 12)) mesh.AddBox(new(.94f, .12f, 1.28f), edgeRadius: .05f);
        }
    }

    /// <summary>Draws a rectangular rug with a border, and with fringes at both ends.</summary>
    public static void DrawRug(MeshBuilder mesh, float width, float depth, Colour colour, Colour secondColour)
    {
        mesh.SetPaint(colour.WithGloss(.05f)).AddStandingBox(new(width, .1f, depth), edgeRadius: .05f);
        mesh.SetPaint(secondColour.WithGloss(.05f)).AddStandingBox(new(width - .5f, .13f, depth - .5f), edgeRadius: .04f);
        mesh.SetPaint(colour.WithGloss(.05f)).AddStandingBox(new(width - .9f, .15f, depth - .9f), edgeRadius: .04f);
        if (mesh.Level != DetailLevel.Far) DrawFringes();

        void DrawFringes()
        {
            mesh.SetPaint(Palette.Milk.WithGloss(.05f));
            int count = (int)(depth / .3f);
            for (int i = 0; i < count; i++)
            {
                float z = (i + .5f) * depth / count - depth / 2;
                mesh.ForBothSides(width / 2 + .12f, x => mesh.AddBox(x, .04f, z, new(.3f, .07f, .15f), edgeRadius: .03f, steps: 1));
            }
        }
    }
}
