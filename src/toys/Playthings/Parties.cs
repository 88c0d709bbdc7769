using Toybox.Toys.Vehicles;
using static Toybox.Curves;

namespace Toybox.Toys.Playthings;

/// <summary>Models for parties and festivals.</summary>
static class Parties
{
    internal static readonly Colour[] Bright = [Palette.Poppy, Palette.Honey, Palette.Sky, Palette.Lime, Palette.Blossom, Palette.Carrot];

    const float StringLength = 1.25f;

    /// <summary>Creates a balloon on a string. Its origin is at the lower end of the string, where a figure holds it.</summary>
    /// <param name="shape">Draws the balloon without its string.</param>
    public static Toy CreateBalloon(string name, Colour colour, Action<MeshBuilder> shape)
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddPart(Joint.Root, Model.Create(mesh =>
            mesh.SetPaint(Palette.Milk).AddTube(radius: .014f, segments: 5, default,
                new(.05f, StringLength * .4f, 0), new(-.03f, StringLength * .75f, 0), new(0, StringLength, 0))));
        model.AddBone(Joint.Body, Joint.Root, new(0, StringLength, 0));
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            mesh.AddRevolved(segments: 12, edgeRadius: .02f, new(0, -.07f), new(.08f, -.08f), new(.03f, .02f), new(0, .02f));
            shape(mesh);
        }), colour);
        return new()
        {
            Name = name, RiggedModel = model, Controller = ObjectControllers.Balloon,
            CollisionShapes = [CollisionShape.Sphere(.62f, new(0, StringLength + .62f, 0))],
        };
    }

    public static void DrawRoundBalloon(MeshBuilder mesh)
    {
        var profile = Angle.DirectionsBetween(-90, 90, mesh.GetStepCount(18, min: 8)).Select(direction =>
        {
            float radius = MathF.Max(direction.X, 0) * .52f * (1 + .14f * direction.Y);
            float height = .62f + .63f * direction.Y;
            return new Vector2(radius, height);
        });
        mesh.AddRevolved(segments: 28, Outline.SmoothOpen([.. profile]));
    }

    public static void DrawLongBalloon(MeshBuilder mesh) =>
        mesh.AddTube(segments: 18, t => .09f + .12f * MathF.Sin(MathF.Min(t * 4, 1) * 1.57f),
            new(0, .08f, 0), new(.1f, .5f, 0), new(-.08f, 1, 0), new(.08f, 1.55f, 0));

    public static void DrawFoilBalloon(MeshBuilder mesh, Func<MeshBuilder, float, Outline> shape)
    {
        using (mesh.PushTransform(0, .62f, 0)) mesh.AddExtruded(shape(mesh, .68f), thickness: .42f, edgeRadius: .15f);
    }

    public static void DrawNumber(MeshBuilder mesh, string digits)
    {
        for (int i = 0; i < digits.Length; i++)
            using (mesh.PushTransform((i - (digits.Length - 1) / 2f) * .78f, -.02f, 0))
                mesh.AddGlyph(digits[i], height: 1.35f, thickness: .13f);
    }

    /// <summary>Draws a balloon dog.</summary>
    public static void DrawBalloonDog(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour;
        DrawLegs();
        DrawLink(new(-.32f, .8f, 0), new(.45f, .78f, 0));
        DrawLink(new(.47f, .8f, 0), new(.85f, 1.3f, 0), thickness: .12f);
        DrawNeckAndHead();

        void DrawLegs()
        {
            foreach (float z in stackalloc[] { -.13f, .13f })
            {
                DrawLink(new(-.32f, .78f, z * .5f), new(-.34f, .15f, z * 1.2f));
                DrawLink(new(.45f, .75f, z * .5f), new(.47f, .15f, z * 1.2f));
            }
        }

        void DrawNeckAndHead()
        {
            DrawLink(new(-.35f, .8f, 0), new(-.48f, 1.3f, 0), thickness: .14f);
            foreach (float z in stackalloc[] { -.13f, .13f })
                DrawLink(new(-.46f, 1.3f, z * .4f), new(-.3f, 1.78f, z * 1.4f), thickness: .13f);
            DrawLink(new(-.5f, 1.3f, 0), new(-1, 1.18f, 0), thickness: .15f);
            mesh.AddSphere(new(-1.08f, 1.18f, 0), radius: .05f, detail: 3);
        }

        // Draws a section of the balloon dog between two twists.
        void DrawLink(Vector3 from, Vector3 to, float thickness = .16f) => mesh.AddTube(segments: 14,
            t => GetLinkRadius(t, thickness), from, Vector3.Lerp(from, to, .3f), Vector3.Lerp(from, to, .7f), to);

        // A link is thick in the middle and thin at both twists.
        static float GetLinkRadius(float t, float thickness)
        {
            const float EndRadius = .05f, FirstAngle = .25f, Arc = 2.64f, Pointedness = .45f;
            return EndRadius + (thickness - EndRadius) * MathF.Pow(MathF.Sin(FirstAngle + t * Arc), Pointedness);
        }
    }

    /// <summary>Draws a bunch of five balloons.</summary>
    public static void DrawBalloonBunch(MeshBuilder mesh, ReadOnlySpan<Colour> colours)
    {
        Vector3[] positions = [new(0, 2.35f, 0), new(-.62f, 1.85f, .05f), new(.64f, 1.9f, 0), new(-.22f, 1.6f, -.42f),
            new(.34f, 1.55f, -.35f)];
        foreach (var (i, position) in positions.Index())
        {
            mesh.SetPaint(Palette.Milk).AddTube(radius: .012f, segments: 4, default, position * new Vector3(.3f, .5f, .3f), position);
            using (mesh.PushTransform(position, roll: -position.X * 14, scale: .82f))
            {
                mesh.SetPaint(colours[i % colours.Length]).AddRevolved(segments: 10, edgeRadius: .02f,
                    new(0, -.07f), new(.08f, -.08f), new(.03f, .02f), new(0, .02f));
                DrawRoundBalloon(mesh);
            }
        }
    }

    /// <summary>Creates a present whose lid jumps off when it opens.</summary>
    public static Toy CreatePresent(Colour paper, Colour ribbon, Vector3 size)
    {
        var model = Bodywork.CreateStandingRig();
        float edge = MathF.Min(size.X, size.Z) * .07f;
        model.AddPart(Joint.Body, Model.Create(DrawBox));
        model.AddBone(Joint.Lid, Joint.Body, new(0, size.Y, 0));
        model.AddPart(Joint.Lid, Model.Create(DrawLid));
        return new()
        {
            Name = "Present", RiggedModel = model,
            Sockets = [new(SocketKind.Hold, new(0, size.Y * .6f, 0), ParentJoint: Joint.Body, CustomName: "Inside")],
            Controller = WorkControllers.CreateOpenable(RideClips.Still, seconds: .7f, OpenLid),
        };

        void OpenLid(Pose pose, float open)
        {
            float jumpHeight = .55f * MathF.Sin(MathF.Min(open, 1) * 2.6f) + .1f * open;
            pose.Move(Joint.Lid, (size.X * .75f + .1f) * open, jumpHeight);
            pose.Rotate(Joint.Lid, z: -62 * open);
        }

        void DrawBox(MeshBuilder mesh)
        {
            Storage.DrawOpenBox(mesh.SetPaint(paper.WithGloss(.5f)), size.X, size.Y, size.Z, thickness: .08f);
            DrawRibbon(mesh);
            mesh.SetPaint(paper.Mix(Palette.Milk, .45f).WithGloss(.5f));
            if (mesh.Level == DetailLevel.Far) return;
            foreach (var (x, y) in new[] { (-.3f, .28f), (.3f, .5f), (-.32f, .75f), (.32f, .2f) })
                mesh.AddDot(new(x * size.X, y * size.Y, -size.Z / 2), -Vector3.UnitZ, radius: .075f, detail: 3);
            mesh.SetPaint(Palette.Milk.WithGloss(.1f));
            for (int i = 0; i < 7; i++)
                mesh.AddSphere(new((i % 3 - 1) * size.X * .26f, size.Y * .62f, (i / 3 - 1) * size.Z * .26f), size.X * .17f, detail: 3);
        }

        void DrawRibbon(MeshBuilder mesh)
        {
            mesh.SetPaint(ribbon);
            mesh.AddStandingBox(0, 0, -size.Z / 2, new(size.X * .17f, size.Y, .05f), edgeRadius: .02f, steps: 1);
            mesh.ForBothSides(size.X / 2, x => mesh.AddStandingBox(x, 0, 0, new(.05f, size.Y, size.Z * .17f), edgeRadius: .02f, steps: 1));
        }

        void DrawLid(MeshBuilder mesh)
        {
            mesh.SetPaint(paper.Mix(Palette.Milk, .12f).WithGloss(.5f))
                .AddStandingBox(0, -.06f, 0, new(size.X + .1f, .24f, size.Z + .1f), MathF.Min(edge, .08f));
            mesh.SetPaint(ribbon);
            mesh.AddStandingBox(0, -.07f, 0, new(size.X * .17f, .27f, size.Z + .14f), edgeRadius: .025f, steps: 1);
            mesh.AddStandingBox(0, -.07f, 0, new(size.X + .14f, .27f, size.Z * .17f), edgeRadius: .025f, steps: 1);
            DrawBow(mesh, new(0, .2f, 0), MathF.Min(size.X, 1.1f));
        }
    }

    static void DrawBow(MeshBuilder mesh, Vector3 position, float size)
    {
        using var _ = mesh.PushTransform(position, scale: size);
        foreach (var direction in Angle.Directions(4, startAngle: 45))
            mesh.AddTube(segments: 8, t => .05f,
                new(0, .02f, 0), new(direction.X * .25f, .2f, direction.Y * .25f),
                new(direction.X * .4f, .13f, direction.Y * .4f), new(direction.X * .3f, .0f, direction.Y * .3f), new(0, .02f, 0));
        mesh.AddSphere(new(0, .06f, 0), radius: .08f, detail: 4);
    }

    /// <summary>Draws a gift bag with two handles.</summary>
    public static void DrawGiftBag(MeshBuilder mesh, Colour paper, Colour ribbon)
    {
        Storage.DrawOpenBox(mesh.SetPaint(paper.WithGloss(.4f)), width: .95f, height: 1.15f, depth: .55f, thickness: .05f);
        mesh.SetPaint(Palette.Milk.WithGloss(.05f)).AddMetaballs(
            [new(-.2f, 1.1f, 0, .22f), new(.2f, 1.12f, 0, .22f), new(0, 1.24f, .05f, .18f), new(-.33f, 1.2f, .05f, .11f),
                new(.32f, 1.24f, 0, .11f)],
            blendDistance: .05f, detail: 7);
        mesh.SetPaint(ribbon);
        foreach (float z in stackalloc[] { -.27f, .27f })
            mesh.AddTube(radius: .03f, segments: 6, new(-.24f, 1, z), new(-.2f, 1.5f, z), new(.2f, 1.5f, z), new(.24f, 1, z));
        using (mesh.PushTransform(0, .55f, -.29f))
            mesh.AddExtruded(Symbols.CreateHeart(mesh, radius: .24f), thickness: .05f, edgeRadius: .02f);
    }

    // Decorations that hang between two walls, with their origin in the middle

    public static void DrawBunting(MeshBuilder mesh, float width, ReadOnlySpan<Colour> colours)
    {
        int count = (int)(width / .55f);
        var line = Lights.CreateSaggingLine(new(-width / 2, 0, 0), new(width / 2, 0, 0), width * .07f, count + 1);
        mesh.SetPaint(Palette.Milk).AddTube(radius: .025f, segments: 5, line);
        for (int i = 0; i < count; i++)
        {
            var offset = line[i + 1] - line[i];
            using (mesh.PushTransform((line[i] + line[i + 1]) / 2, roll: float.RadiansToDegrees(MathF.Atan2(offset.Y, offset.X))))
                mesh.SetPaint(colours[i % colours.Length].WithGloss(.2f))
                    .AddExtruded(mesh.RoundedOutline(.03f, new(-.23f, .02f), new(0, -.52f), new(.23f, .02f)), thickness: .05f,
                        edgeRadius: .02f);
        }
    }

    public static void DrawPaperChain(MeshBuilder mesh, float width, ReadOnlySpan<Colour> colours)
    {
        int count = (int)(width / .26f);
        var line = Lights.CreateSaggingLine(new(-width / 2, 0, 0), new(width / 2, 0, 0), width * .09f, count);
        for (int i = 0; i < count; i++)
            using (mesh.PushTransform(line[i], yaw: i % 2 * 90))
            using (mesh.PushScale(z: 2.2f))
                mesh.SetPaint(colours[i % colours.Length].WithGloss(.3f)).AddTube(radius: .028f, segments: 5,
                    [.. Angle.DirectionsBetween(0, 360, mesh.Level == DetailLevel.Near ? 10 : 6)
                        .Select(direction => new Vector3(direction * .18f, 0))]);
    }

    public static void DrawHat(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        mesh.SetPaint(colour.WithGloss(.4f)).AddRevolved(segments: 26, edgeRadius: .03f, new(0, 0), new(.42f, 0), new(.03f, 1), new(0, 1));
        mesh.Paint = secondColour;
        foreach (var (y, count, angle) in new[] { (.2f, 6, 0f), (.46f, 4, 30f), (.7f, 3, 10f) })
        {
            float radius = .42f - y * .39f;
            foreach (var direction in Angle.Directions(count, startAngle: angle + 90))
                mesh.AddDot(new(direction.X * radius, y, direction.Y * radius), new(direction.X, .4f, direction.Y),
                    radius: .055f, detail: 2);
        }
        mesh.AddMetaballs(
            [new(0, 1.03f, 0, .09f),
                .. Sdf.PointsOnSphere(9)
                    .Select(direction => new Vector4(direction.X * .09f, 1.03f + direction.Y * .09f, direction.Z * .09f, .05f))],
            blendDistance: .02f, detail: 5);
        foreach (var direction in Angle.Directions(14))
            mesh.AddSphere(new(direction.X * .42f, .03f, direction.Y * .42f), radius: .06f, detail: 2);
    }

    /// <summary>Creates a party blower that rolls out while "IsWorking" is true.</summary>
    public static Toy CreateBlower(Colour colour, Colour secondColour)
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh => DrawBlowerMouthpiece(mesh, colour, secondColour)));
        model.AddBone(UnrolledPaper, Joint.Body, new(.05f, .52f, 0), scale: new(.1f, 1, 1));
        model.AddPart(UnrolledPaper, Model.Create(mesh => DrawUnrolledPaper(mesh, colour, secondColour)));
        model.AddBone(PaperCoil, Joint.Body, new(-.06f, .52f, 0));
        // The end of the party blower's paper is rolled up in a spiral.
        model.AddPart(PaperCoil, Model.Create(mesh => DrawPaperSpiral(mesh, colour, secondColour)));
        return new()
        {
            Name = "Party blower", RiggedModel = model,
            Controller = WorkControllers.CreateWorking(RideClips.Still, Clip.Loop("Party blower", seconds: 1.2f, (pose, t) =>
            {
                float extension = InterpolateKeys(t, (0, 0), (.18f, 1.05f), (.3f, 1), (.7f, 1), (1, 0));
                pose.Scale(UnrolledPaper, 1 + 9 * extension, 1, 1);
                pose.Move(PaperCoil, x: -1 * extension);
                pose.Scale(PaperCoil, 1 - .6f * extension, 1 - .6f * extension, 1);
                pose.Rotate(PaperCoil, z: 330 * extension);
            })),
        };
    }

    static void DrawBlowerMouthpiece(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        using (mesh.PushTransform(new Vector3(.45f, .52f, 0), roll: 90))
        {
            mesh.SetPaint(colour).AddRevolved(segments: 16, edgeRadius: .03f, new(0, 0), new(.06f, 0), new(.12f, .4f), new(0, .4f));
            mesh.SetPaint(secondColour)
                .AddRevolved(new(0, -.1f, 0), segments: 12, edgeRadius: .02f, new(0, 0), new(.05f, 0), new(.05f, .12f), new(0, .12f));
        }
    }

    static void DrawUnrolledPaper(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        for (int i = 0; i < 8; i++)
            mesh.SetPaint((i % 2 == 0 ? secondColour : colour).WithGloss(.3f))
                .AddBox(-.07f - i * .14f, 0, 0, new(.145f, .13f, .22f), edgeRadius: .03f, steps: 1);
    }

    // Joints of the party blower.
    const Joint UnrolledPaper = Joint.Stick;
    const Joint PaperCoil = Joint.Tail;

    static void DrawPaperSpiral(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        using var _ = mesh.PushScale(z: 3.6f);
        for (int section = 0; section < 5; section++)
        {
            var spiral = Enumerable.Range(section * 5, 6).Select(GetSpiralPoint);
            mesh.SetPaint((section % 2 == 0 ? secondColour : colour).WithGloss(.3f)).AddTube(radius: .032f, segments: 6, [.. spiral]);
        }

        static Vector3 GetSpiralPoint(int i)
        {
            const float StartAngle = 90, DegreesPerPoint = 44;
            Vector3 centre = new(0, -.24f, 0);
            float radius = .27f - i * .0095f;
            return new Vector3(Angle.Direction(StartAngle + i * DegreesPerPoint) * radius, 0) + centre;
        }
    }

    /// <summary>Creates a party popper that shoots out paper while "IsWorking" is true.</summary>
    public static Toy CreatePopper(Colour colour)
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh => DrawPopper(mesh, colour)));
        model.AddBone(Joint.Scoop, Joint.Body, new(0, .6f, 0), scale: new(HiddenParts.Scale));
        model.AddPart(Joint.Scoop, Model.Create(DrawConfetti));
        return new()
        {
            Name = "Party popper", RiggedModel = model,
            Controller = WorkControllers.CreateWorking(RideClips.Still, Clip.Loop("Party popper", seconds: 1.6f, (pose, t) =>
            {
                float burst = InterpolateKeys(t, (.2f, 0), (.36f, 1), (1.3f, 1.25f), (1.5f, 0));
                pose.ScaleHiddenPart(Joint.Scoop, burst, burst * (1 - .25f * t));
                pose.Squash(Joint.Body, .16f * InterpolateKeys(t, (0, 0), (.2f, 1), (.28f, -.6f), (.45f, 0)));
            })),
        };
    }

    static void DrawPopper(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour)
            .AddRevolved(segments: 24, edgeRadius: .04f, new(0, .12f), new(.16f, .12f), new(.3f, .75f), new(.25f, .75f), new(0, .55f));
        mesh.SetPaint(Palette.Honey)
            .AddRevolved(new(0, .66f, 0), segments: 24, edgeRadius: .02f, new(.22f, 0), new(.31f, 0), new(.315f, .1f), new(.24f, .1f));
        mesh.SetPaint(Palette.Milk).AddTube(radius: .018f, segments: 5, new(0, .14f, 0), new(.04f, .05f, 0), new(.1f, .02f, -.05f));
        using (mesh.PushTransform(0, .4f, -.235f))
            mesh.AddExtruded(Symbols.CreateStar(mesh, radius: .13f), thickness: .04f, edgeRadius: .015f);
    }

    static void DrawConfetti(MeshBuilder mesh)
    {
        foreach (var (i, direction) in Sdf.PointsOnSphere(30, minHeight: .25f).Index())
            using (mesh.PushTransform(direction * (.6f + i % 4 * .24f), yaw: i * 50, pitch: i * 70))
            {
                mesh.Paint = Bright[i % 6].WithGloss(.4f);
                if (i % 3 == 0) mesh.AddSphere(default, new Vector3(.06f, .015f, .06f), detail: 2);
                else mesh.AddBox(new(.12f, .018f, .08f), edgeRadius: .006f, steps: 1);
            }
    }

    /// <summary>Creates a rotating disco ball that hangs down from its origin.</summary>
    public static Toy CreateDiscoBall(Colour colour)
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddBone(Joint.Body, Joint.Root, default);
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            using var _ = mesh.PushTransform(0, -1.6f, 0);
            mesh.SetPaint(HandTools.Steel).AddTube(radius: .03f, segments: 6, new(0, 1.6f, 0), new(0, .6f, 0));
            mesh.AddRevolved(new(0, .6f, 0), segments: 16, edgeRadius: .02f, new(0, 0), new(.15f, 0), new(.1f, .1f), new(0, .1f));
            mesh.SetPaint(colour.Mix(Palette.Night, .25f)).AddSphere(default, radius: .66f, detail: 7);
            if (mesh.Level == DetailLevel.Far) return;
            DrawMirrors(mesh, colour);
        }));
        return new()
        {
            Name = "Disco ball", RiggedModel = model, CollisionShapes = [CollisionShape.Sphere(.7f, new(0, -1.6f, 0))],
            IdleClip = Clip.Loop("Disco ball", seconds: 8, (pose, t) => pose.Rotate(Joint.Body, y: 45 * t)),
        };
    }

    static void DrawMirrors(MeshBuilder mesh, Colour colour)
    {
        for (int row = -4; row <= 4; row++)
        {
            float latitude = row * 19.5f;
            float relativeCircumference = MathF.Cos(float.DegreesToRadians(latitude));
            int count = Math.Max((int)(18 * relativeCircumference), 4);
            for (int i = 0; i < count; i++)
            {
                mesh.Paint = PickMirrorColour(row, i);
                using (mesh.PushTransform(Vector3.Zero, yaw: i * 360f / count + row * 7))
                using (mesh.PushTransform(Vector3.Zero, pitch: latitude))
                using (mesh.PushTransform(0, 0, -.67f))
                    mesh.AddBox(new(.2f, .2f, .03f), edgeRadius: .01f, mesh.Level == DetailLevel.Near ? 1 : 0);
            }
        }

        Colour PickMirrorColour(int row, int i) => ((i * 5 + row * 3 + 20) % 7) switch
        {
            0 => Palette.Milk,
            1 => colour.Mix(Palette.Milk, .7f),
            2 => Palette.Sky.Mix(Palette.Milk, .3f),
            3 => Palette.Blossom.Mix(Palette.Milk, .4f),
            _ => colour.Mix(Palette.Milk, .4f),
        };
    }

    /// <summary>Creates a kite on a line. Its origin is at the lower end of the line.</summary>
    public static Toy CreateKite(Colour colour, Colour secondColour)
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddPart(Joint.Root, Model.Create(mesh => mesh.SetPaint(Palette.Milk)
            .AddTube(radius: .016f, segments: 4, default, new(.35f, 1.1f, .1f), new(.62f, 2.75f, .15f))));
        model.AddBone(Joint.Body, Joint.Root, new(.62f, 2.75f, .15f), new(0, 0, -14));
        model.AddPart(Joint.Body, Model.Create(mesh => DrawKite(mesh, colour, secondColour)));
        Joint[] tail = [Joint.Tail, Joint.TailMiddle, Joint.TailTip];
        AddKiteTail(model, tail);
        return new()
        {
            Name = "Kite", RiggedModel = model, CollisionShapes = [CollisionShape.Box(new(1.7f, 2.2f, .4f), new(.75f, 2.75f, .15f))],
            IdleClip = Clip.Loop("Kite", seconds: 4, (pose, t) =>
            {
                pose.Rotate(Joint.Body, z: 7 * SineWave(t, .25f), x: 6 * SineWave(t, .5f));
                for (int i = 0; i < tail.Length; i++) pose.Rotate(tail[i], z: 20 * SineWave(t, .75f, -.15f * i));
            }),
        };
    }

    static void AddKiteTail(RiggedModel model, Joint[] tail)
    {
        for (int i = 0; i < tail.Length; i++)
        {
            if (i == 0) model.AddBone(tail[i], Joint.Body, new(0, -1.05f, 0));
            else model.AddBone(tail[i], tail[i - 1], new(.08f, -.42f, 0));
            int index = i;
            model.AddPart(tail[i], Model.Create(mesh => DrawKiteTail(mesh, index)));
        }
    }

    static void DrawKite(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        foreach (var (i, corner) in new Vector2[] { new(-.85f, .35f), new(.85f, .35f) }.Index())
        {
            mesh.SetPaint((i == 0 ? colour : secondColour).WithGloss(.3f))
                .AddExtruded(mesh.RoundedOutline(.03f, new(0, 1.1f), corner, new(0, .35f)), thickness: .06f, edgeRadius: .025f);
            mesh.SetPaint((i == 0 ? secondColour : colour).WithGloss(.3f))
                .AddExtruded(mesh.RoundedOutline(.03f, new(0, .35f), corner, new(0, -1.05f)), thickness: .06f, edgeRadius: .025f);
        }
        mesh.SetPaint(Palette.Milk).AddTube(radius: .035f, segments: 6, new(0, 1.1f, -.02f), new(0, -1.05f, -.02f));
        mesh.AddTube(radius: .035f, segments: 6, new(-.85f, .35f, -.02f), new(.85f, .35f, -.02f));
        mesh.SetPaint(Palette.Night).ForBothSides(.2f, x => mesh.AddSphere(new(x, .52f, -.06f), new Vector3(.05f, .07f, .03f), detail: 3));
        mesh.AddSmile(new(0, .2f, -.065f), halfWidth: .17f, thickness: .025f);
    }

    static void DrawKiteTail(MeshBuilder mesh, int index)
    {
        mesh.SetPaint(Palette.Milk).AddTube(radius: .018f, segments: 4, default, new(.08f, -.42f, 0));
        mesh.SetPaint(Bright[index * 2].WithGloss(.3f))
            .ForBothSides(.09f, x => mesh.AddSphere(new(x + .05f, -.26f, 0), new Vector3(.1f, .07f, .04f), detail: 3));
    }

    public static void DrawPaperLantern(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(Palette.Cocoa).AddTube(radius: .02f, segments: 5, default, new(0, -.5f, 0));
        mesh.SetPaint(colour.WithGlow(.6f, coloured: true).WithGloss(.2f));
        for (int i = 0; i < 7; i++)
        {
            float y = -1.4f + i * .15f;
            float radius = .55f * MathF.Sqrt(1 - MathF.Pow((i - 3) / 4.2f, 2));
            mesh.AddRevolved(new(0, y, 0), segments: 26, Outline.SmoothOpen(
                new(radius * .8f, 0), new(radius + .03f, .07f), new(radius * .8f, .15f)));
        }
        mesh.SetPaint(Palette.Honey);
        foreach (float y in stackalloc[] { -1.45f, -.4f })
            mesh.AddRevolved(new(0, y, 0), segments: 20, edgeRadius: .02f, new(0, 0), new(.26f, 0), new(.26f, .08f), new(0, .08f));
        for (int i = -1; i < 2; i++) mesh.AddTube(radius: .022f, segments: 4, new(i * .05f, -1.45f, 0), new(i * .08f, -1.85f, 0));
    }

    // Festivals

    public static void DrawPaintedEgg(MeshBuilder mesh, Colour first, Colour second)
    {
        int steps = mesh.GetStepCount(6, min: 2);
        var bands = new[]
        {
            (-90f, -45f, first), (-45f, -18f, second), (-18f, 12f, Palette.Milk), (12f, 38f, second), (38f, 90f, first),
        };
        foreach (var (from, to, colour) in bands)
        {
            var profile = Enumerable.Range(0, steps + 1).Select(i => GetProfilePoint(from + (to - from) * i / steps));
            mesh.SetPaint(colour).AddRevolved(segments: 28, Outline.SmoothOpen([.. profile]));
        }
        if (mesh.Level == DetailLevel.Far) return;
        var (dotDistance, dotHeight) = (GetProfilePoint(-3).X, GetProfilePoint(-3).Y);
        mesh.SetPaint(Palette.Poppy);
        foreach (var direction in Angle.Directions(9))
            mesh.AddDot(new(direction.X * dotDistance, dotHeight, direction.Y * dotDistance),
                new(direction.X, 0, direction.Y), radius: .06f, detail: 2);

        static Vector2 GetProfilePoint(float angle)
        {
            var direction = Angle.Direction(angle);
            float radius = MathF.Max(direction.X, 0) * .4f * (1 - .13f * direction.Y);
            return new(radius, .52f + .52f * direction.Y);
        }
    }

    public static void DrawFestiveTree(MeshBuilder mesh)
    {
        mesh.AddRingTree(Palette.Pine, Palette.Leaf);
        // Place each decoration on the sloping section of a ring of the Christmas tree, which is neither rounded nor covered by the ring
        // above.
        const int RingCount = 4;
        const int BeadCount = 30;
        const float BeadsPerRing = (float)BeadCount / RingCount;
        Vector3[] garland = [.. Enumerable.Range(0, BeadCount).Select(GetBeadPosition)];
        foreach (var (i, position) in garland.Index())
        {
            mesh.Paint = i % 2 == 0 ? Bright[i / 2 % 6] : Palette.Honey.WithGlow(1);
            mesh.AddSphere(position, i % 2 == 0 ? .16f : .08f, mesh.Level == DetailLevel.Near ? 4 : 2);
        }
        using (mesh.PushTransform(0, 4.35f, 0))
            mesh.SetPaint(Palette.Honey.WithGlow(.7f))
                .AddExtruded(Symbols.CreateStar(mesh, radius: .42f), thickness: .18f, edgeRadius: .07f);

        static Vector3 GetBeadPosition(int i)
        {
            int ring = i * RingCount / BeadCount;
            float ringRadius = 1.45f - .2625f * ring;
            float ringHeight = .92f - .06f * ring;
            float ringBottom = .8f + .88f * ring - .03f * ring * (ring - 1);
            float relativeHeight = .32f + .36f * (i % BeadsPerRing) / BeadsPerRing;
            float radius = ringRadius * (1 - .38f * relativeHeight);
            var direction = Angle.Direction(i * 52);
            return new(direction.X * radius, ringBottom + ringHeight * relativeHeight, direction.Y * radius);
        }
    }

    /// <summary>Draws a bauble whose loop is at the origin.</summary>
    public static void DrawBauble(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddSphere(new(0, -.62f, 0), radius: .4f, detail: 8);
        mesh.SetPaint(Palette.Milk)
            .AddRevolved(new(0, -.67f, 0), segments: 28, edgeRadius: .02f, new(.3f, 0), new(.408f, 0), new(.408f, .1f), new(.3f, .1f));
        mesh.SetPaint(Palette.Honey)
            .AddRevolved(new(0, -.26f, 0), segments: 14, edgeRadius: .02f, new(0, 0), new(.1f, 0), new(.1f, .1f), new(0, .1f));
        using (mesh.PushTransform(0, -.09f, 0)) mesh.AddUprightRing(radius: .07f, thickness: .018f, segments: 12);
    }

    public static void DrawStocking(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour.WithGloss(.08f)).AddExtruded(
            mesh.RoundedOutline(.16f,
                new(-.3f, -.1f), new(.28f, -.1f), new(.28f, -1.1f), new(.2f, -1.45f), new(-.55f, -1.45f), new(-.72f, -1.22f),
                new(-.6f, -1), new(-.3f, -.92f)),
            thickness: .36f, edgeRadius: .16f);
        mesh.SetPaint(Palette.Milk.WithGloss(.05f)).AddBox(0, -.12f, 0, new(.78f, .3f, .46f), edgeRadius: .14f, steps: 3);
        mesh.SetPaint(Palette.Leaf.WithGloss(.08f)).AddSphere(new(-.5f, -1.22f, 0), new Vector3(.23f, .22f, .2f), detail: 5);
        DrawStockingGifts(mesh, colour);
    }

    static void DrawStockingGifts(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(Palette.Honey).AddSphere(new(-.08f, .12f, 0), radius: .14f, detail: 4);
        mesh.SetPaint(Palette.Poppy)
            .AddTube(radius: .045f, segments: 7, new(.12f, 0, 0), new(.14f, .28f, 0), new(.28f, .34f, 0), new(.34f, .2f, 0));
        mesh.SetPaint(colour).AddTube(radius: .03f, segments: 5, new(.32f, -.05f, 0), new(.42f, .1f, 0), new(.34f, .02f, 0));
    }

    public static void DrawCandyCane(MeshBuilder mesh, Colour stripe)
    {
        Vector3[] line = [new(.18f, .08f, 0), new(.18f, .45f, 0), new(.18f, .82f, 0), .. Angle.DirectionsBetween(15, 180, steps: 5)
            .Select(direction => new Vector3(direction.X * .2f - .02f, .92f + direction.Y * .2f, 0)), new(-.23f, .82f, 0)];
        mesh.SetPaint(Palette.Milk).AddTube(radius: .08f, segments: 10, line);
        mesh.Paint = stripe;
        for (int i = 0; i < 7; i++)
            using (mesh.PushTransform(new Vector3(.18f, .16f + i * .12f, 0), roll: 32))
                mesh.AddRevolved(segments: 14, edgeRadius: .008f, new(.06f, 0), new(.092f, 0), new(.092f, .05f), new(.06f, .05f));
        foreach (float angle in stackalloc[] { 55f, 100, 150 })
        {
            var direction = Angle.Direction(angle);
            using (mesh.PushTransform(new Vector3(direction.X * .2f - .02f, .92f + direction.Y * .2f, 0), roll: angle + 25))
                mesh.AddRevolved(segments: 14, edgeRadius: .008f, new(.06f, -.02f), new(.092f, -.02f), new(.092f, .03f), new(.06f, .03f));
        }
    }

    /// <summary>Draws the base and the contents of a snow globe, without the glass.</summary>
    public static void DrawSnowGlobe(MeshBuilder mesh, Colour foot)
    {
        mesh.SetPaint(foot).AddRevolved(segments: 30, edgeRadius: .06f, new(0, 0), new(.62f, 0), new(.5f, .3f), new(0, .3f));
        using (mesh.PushTransform(0, .2f, -.55f))
            mesh.SetPaint(Palette.Honey).AddExtruded(Symbols.CreateStar(mesh, radius: .12f), thickness: .04f, edgeRadius: .015f);
        mesh.SetPaint(Palette.Milk.WithGloss(.1f)).AddSphere(new(0, .32f, 0), new Vector3(.45f, .13f, .45f), detail: 6);
        using (mesh.PushTransform(new Vector3(.12f, .38f, .08f), scale: .13f))
            mesh.AddRingTree(Palette.Pine, Palette.Leaf, rings: 3);
        DrawTinySnowman(mesh);
        DrawSnowflakes(mesh);
    }

    static void DrawTinySnowman(MeshBuilder mesh)
    {
        using (mesh.PushTransform(-.16f, .4f, -.12f))
        {
            mesh.SetPaint(Palette.Milk).AddSphere(new(0, .07f, 0), radius: .11f, detail: 4);
            mesh.AddSphere(new(0, .22f, 0), radius: .08f, detail: 4);
            mesh.SetPaint(Palette.Carrot).AddSphere(new(0, .22f, -.09f), new Vector3(.015f, .015f, .04f), detail: 2);
            mesh.SetPaint(Palette.Poppy)
                .AddRevolved(new(0, .28f, 0), segments: 10, edgeRadius: .01f, new(0, 0), new(.06f, 0), new(.05f, .06f), new(0, .06f));
        }
    }

    static void DrawSnowflakes(MeshBuilder mesh)
    {
        if (mesh.Level == DetailLevel.Far) return;
        mesh.Paint = Palette.Milk;
        Vector3 centre = new(0, .75f, 0);
        foreach (var direction in Sdf.PointsOnSphere(22))
        {
            float distance = .25f + .18f * MathF.Abs(direction.X + direction.Z);
            mesh.AddSphere(centre + direction * distance, radius: .022f, detail: 2);
        }
    }

    public static void DrawGlobe(MeshBuilder mesh) => mesh.AddSphere(new(0, .74f, 0), radius: .56f, detail: 9);

    /// <summary>Creates a pumpkin lantern with a glowing grin.</summary>
    public static Model CreatePumpkinLantern()
    {
        var eye = CreatePrism(new(0, -1, .1f), new(.85f, .5f, .12f), new(-.85f, .5f, .12f));
        var grin = CreateGrin();
        Paint candlelight = Palette.Honey.WithGlow(1);
        var pumpkin = ShapeMesher.Build(CreateSkin(), Palette.Carrot.WithGloss(.6f),
            [new(eye.At(-.34f, .82f, 0), candlelight), new(eye.At(.34f, .82f, 0), candlelight),
                new(grin.At(0, .68f, 0), candlelight)],
            cellSize: .06f);
        return Model.Create(mesh =>
        {
            mesh.AddModel(pumpkin);
            mesh.SetPaint(Palette.Leaf)
                .AddTube(segments: 10, t => .13f - .04f * t, new(0, 1.05f, 0), new(.03f, 1.3f, 0), new(.2f, 1.5f, 0));
        });

        static Shape CreateGrin()
        {
            var mouth = Sdf.Cylinder(radius: .52f, halfHeight: 2, cornerRadius: .01f).Rotated(x: 90).At(0, .1f, -1);
            var upperLip = Sdf.Cylinder(radius: .6f, halfHeight: 4, cornerRadius: .01f).Rotated(x: 90).At(0, .36f, 0);
            var upperTooth = Sdf.Box(.07f, .09f, 4, cornerRadius: .01f).At(0, -.2f, 0);
            var lowerTooth = Sdf.Box(.06f, .07f, 4, cornerRadius: .01f);
            return mouth.SubtractedBy(0, upperLip).SubtractedBy(0, upperTooth)
                .SubtractedBy(0, lowerTooth.At(.2f, -.36f, 0)).SubtractedBy(0, lowerTooth.At(-.2f, -.36f, 0));
        }

        static Shape CreateSkin()
        {
            var ribs = Angle.Directions(9, startAngle: 10)
                .Select(direction => Sdf.Ellipsoid(.52f, .62f, .52f).At(direction.X * .5f, .62f, direction.Y * .5f));
            return Sdf.SmoothUnion(.09f, [.. ribs]);
        }

        // Creates a prism along the z axis from the normals of its sides, with their distances from the axis as z.
        static Shape CreatePrism(params ReadOnlySpan<Vector3> sides)
        {
            Shape prism = Sdf.HalfSpace(Vector3.UnitZ, height: 0);
            foreach (var side in sides) prism = prism.IntersectedWith(0, Sdf.HalfSpace(side with { Z = 0 }, side.Z));
            return prism;
        }
    }
}
