using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Playthings;

/// <summary>Models of small toys, games and drawing materials.</summary>
static class Games
{
    const int CardMotifCount = 6;
    static readonly Colour wood = Palette.Straw.Mix(Palette.Carrot, .25f);

    /// <summary>Draws a wooden toy block with a picture on its front and its sides.</summary>
    /// <param name="sign">Draws the picture.</param>
    public static void DrawBlock(MeshBuilder mesh, Colour colour, Action<MeshBuilder> sign)
    {
        const float Size = .9f;
        mesh.SetPaint(wood.WithGloss(.4f)).AddStandingBox(new(Size, Size, Size), edgeRadius: .1f, steps: 3);
        foreach (float yaw in stackalloc[] { 0f, 90, 180, 270 })
            using (mesh.PushTransform(new Vector3(0, Size / 2, 0), yaw: yaw))
            {
                if (mesh.Level == DetailLevel.Far && yaw > 0) continue;
                mesh.SetPaint(colour).AddExtruded(new(0, 0, -Size / 2 - .01f),
                    mesh.CreateRoundedRectangle(.1f, -.36f, -.36f, .36f, .36f), thickness: .04f, edgeRadius: .015f,
                    mesh.CreateRoundedRectangle(.08f, -.3f, -.3f, .3f, .3f));
                using (mesh.PushTransform(0, 0, -Size / 2 - .01f)) sign(mesh.SetPaint(colour));
            }
        using (mesh.PushTransform(new Vector3(0, Size + .01f, 0), pitch: 90))
            mesh.SetPaint(colour).AddExtruded(Symbols.CreateStar(mesh, radius: .28f), thickness: .04f, edgeRadius: .015f);
    }

    public static void DrawLetter(MeshBuilder mesh, char sign, float height)
    {
        using (mesh.PushTransform(0, -height / 2, 0)) mesh.AddGlyph(sign, height, thickness: .09f);
    }

    public static void DrawDice(MeshBuilder mesh, Colour colour, Colour dots)
    {
        const float Size = .8f;
        mesh.SetPaint(colour).AddStandingBox(new(Size, Size, Size), edgeRadius: .16f, steps: 4);
        mesh.Paint = dots;
        DrawSide(5, -Vector3.UnitZ, Vector3.UnitX, Vector3.UnitY);
        DrawSide(2, Vector3.UnitZ, Vector3.UnitX, Vector3.UnitY);
        DrawSide(3, -Vector3.UnitX, Vector3.UnitZ, Vector3.UnitY);
        DrawSide(4, Vector3.UnitX, Vector3.UnitZ, Vector3.UnitY);
        DrawSide(1, Vector3.UnitY, Vector3.UnitX, Vector3.UnitZ);

        void DrawSide(int dotCount, Vector3 direction, Vector3 right, Vector3 up)
        {
            var centre = new Vector3(0, Size / 2, 0) + direction * (Size / 2 - .005f);
            foreach (var dot in GetDicePattern(dotCount))
                mesh.AddDot(centre + (right * dot.X + up * dot.Y) * .2f, direction, radius: .085f, detail: 3);
        }
    }

    // Returns the positions of the dots on a side of a dice, from -1 to 1 in both directions.
    static Vector2[] GetDicePattern(int dotCount) => dotCount switch
    {
        1 => [new(0, 0)],
        2 => [new(-1, 1), new(1, -1)],
        3 => [new(-1, 1), new(0, 0), new(1, -1)],
        4 => [new(-1, 1), new(1, 1), new(-1, -1), new(1, -1)],
        5 => [new(-1, 1), new(1, 1), new(0, 0), new(-1, -1), new(1, -1)],
        _ => [new(-1, 1), new(-1, 0), new(-1, -1), new(1, 1), new(1, 0), new(1, -1)],
    };

    public static void DrawDomino(MeshBuilder mesh, int leftDots, int rightDots, Colour colour)
    {
        mesh.SetPaint(colour).AddStandingBox(new(1.3f, .24f, .66f), edgeRadius: .08f, steps: 3);
        mesh.SetPaint(Palette.Milk).AddBox(0, .245f, 0, new(.045f, .03f, .5f), edgeRadius: .01f, steps: 1);
        foreach (var (x, count) in new[] { (-.33f, leftDots), (.33f, rightDots) })
            for (int i = 0; i < count; i++)
            {
                var position = count == 1 ? default : Angle.Direction(45 + i * 360f / count) * .17f;
                mesh.AddDot(new(x + position.X, .24f, position.Y), Vector3.UnitY, radius: .06f, detail: 3);
            }
    }

    /// <summary>
    /// Draws a piece of a jigsaw puzzle. The values are 1 for a side with a knob, -1 for a side with a hole, and 0 for a straight edge.
    /// </summary>
    public static void DrawJigsawPiece(MeshBuilder mesh, int leftKnob, int rightKnob, int bottomKnob, int topKnob)
    {
        const float HalfWidth = .5f;
        const float HalfNeckWidth = .1f;
        const float KnobRadius = .15f;
        const float KnobStartAngle = 215;
        const float KnobArc = 250;
        var corners = new List<Vector2>();
        AddSide(0, bottomKnob);
        AddSide(90, rightKnob);
        AddSide(180, topKnob);
        AddSide(270, leftKnob);
        using (mesh.PushTransform(new Vector3(0, .08f, 0), pitch: 90))
            mesh.AddExtruded(mesh.RoundedOutline(.05f, [.. corners]), thickness: .16f, edgeRadius: .045f);

        // As seen from the centre, each side of the jigsaw piece is drawn from left to right.
        void AddSide(float angle, int knobDirection)
        {
            var direction = Angle.Direction(angle);
            AddCorner(-HalfWidth, 0);
            if (knobDirection == 0) return;
            AddCorner(-HalfNeckWidth, 0);
            int steps = mesh.GetStepCount(8, min: 5);
            for (int i = 0; i <= steps; i++)
            {
                var position = Angle.Direction(KnobStartAngle - i * KnobArc / steps) * KnobRadius;
                AddCorner(position.X, knobDirection * (position.Y + KnobRadius * 1.25f));
            }
            AddCorner(HalfNeckWidth, 0);

            void AddCorner(float x, float outward)
            {
                float distance = HalfWidth + outward;
                corners.Add(new(x * direction.X + distance * direction.Y, x * direction.Y - distance * direction.X));
            }
        }
    }

    /// <summary>Draws a playing card that stands upright and shows a picture.</summary>
    /// <param name="motif">Index of the picture in <see cref="CardMotif"/>.</param>
    public static void DrawCard(MeshBuilder mesh, Colour colour, int motif)
    {
        mesh.SetPaint(colour.WithGloss(.5f))
            .AddExtruded(mesh.CreateRoundedRectangle(.13f, -.5f, 0, .5f, 1.4f), thickness: .07f,
                edgeRadius: .025f);
        mesh.SetPaint(Palette.Milk.WithGloss(.4f)).AddExtruded(
            mesh.CreateRoundedRectangle(.08f, -.42f, .08f, .42f, 1.32f),
            thickness: .09f, edgeRadius: .01f);
        using (mesh.PushTransform(0, .7f, -.055f)) DrawSymbol(mesh, (CardMotif)(motif % CardMotifCount), size: .3f);
    }

    /// <summary>Draws a flat picture of a simple shape, such as a heart, for cards and stickers.</summary>
    /// <param name="motif">Symbol to draw.</param>
    public static void DrawSymbol(MeshBuilder mesh, CardMotif motif, float size)
    {
        switch (motif)
        {
            case CardMotif.Heart:
                mesh.SetPaint(Palette.Poppy).AddExtruded(Symbols.CreateHeart(mesh, size), thickness: .06f, edgeRadius: .02f);
                break;
            case CardMotif.Star:
                mesh.SetPaint(Palette.Honey).AddExtruded(Symbols.CreateStar(mesh, size), thickness: .06f, edgeRadius: .02f);
                break;
            case CardMotif.Flower:
                DrawFlower(mesh, size);
                break;
            case CardMotif.Moon:
                DrawMoon(mesh, size);
                break;
            case CardMotif.Drop:
                mesh.SetPaint(Palette.Sky)
                    .AddExtruded(new(0, -size * .25f, 0), Symbols.CreateDrop(mesh, size * .7f), thickness: .06f, edgeRadius: .02f);
                break;
            default:
                DrawSun(mesh, size);
                break;
        }
    }

    static void DrawFlower(MeshBuilder mesh, float size)
    {
        mesh.SetPaint(Palette.Blossom).AddExtruded(Garden.CreatePetals(mesh, 5, size * .45f, size), thickness: .06f, edgeRadius: .02f);
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, 0, -.03f), new Vector3(size * .3f, size * .3f, .04f), detail: 4);
    }

    static void DrawMoon(MeshBuilder mesh, float size)
    {
        mesh.SetPaint(Palette.Ocean).AddExtruded(
            mesh.RoundedOutline(.03f, [
                .. Angle.DirectionsBetween(70, 290, mesh.GetStepCount(14, min: 7)).Select(direction => direction * size),
                .. Angle.DirectionsBetween(265, 95, mesh.GetStepCount(12, min: 6))
                    .Select(direction => direction * size * .78f + new Vector2(size * .4f, 0))]),
            thickness: .06f, edgeRadius: .02f);
    }

    static void DrawSun(MeshBuilder mesh, float size)
    {
        mesh.SetPaint(Palette.Carrot).AddExtruded(
            mesh.RoundedOutline(.02f,
                [.. Angle.Directions(20).Select((direction, i) => direction * size * (i % 2 == 0 ? 1 : .72f))]),
            thickness: .05f, edgeRadius: .015f);
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, 0, -.03f), new Vector3(size * .55f, size * .55f, .05f), detail: 5);
    }

    /// <summary>Draws a sheet of six stickers, one of which is half peeled off.</summary>
    public static void DrawStickers(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(new Vector3(0, 0, 0), pitch: 8);
        mesh.SetPaint(Palette.Sky.Mix(Palette.Milk, .5f).WithGloss(.3f)).AddExtruded(
            mesh.CreateRoundedRectangle(.1f, -.65f, .02f, .65f, 1.6f),
            thickness: .05f, edgeRadius: .02f);
        for (int i = 0; i < 6; i++)
        {
            bool isPeeledOff = i == 1;
            var position = new Vector3(i % 2 * .6f - .3f, .36f + i / 2 * .47f, isPeeledOff ? -.1f : -.04f);
            using (mesh.PushTransform(position, pitch: isPeeledOff ? 28 : 0)) DrawSymbol(mesh, (CardMotif)i, size: .2f);
        }
    }

    /// <summary>Creates a spinning top that wobbles as it spins.</summary>
    public static Toy CreateSpinningTop(Colour colour, Colour bandColour, Colour lidColour)
    {
        const float RestTilt = 14, MaxLean = 6;
        var model = new RiggedModel { UnitSize = 1 };
        model.AddBone(Joint.Body, Joint.Root, default, new(0, 0, -RestTilt));
        model.AddPart(Joint.Body, Model.Create(mesh => DrawSpinningTop(mesh, colour, bandColour, lidColour)));
        return new()
        {
            Name = "Spinning top", RiggedModel = model,
            Controller = WorkControllers.CreateWorking(Loop("Spinning top", seconds: 2,
                // The spinning top stands up and only nods slightly, in a direction that rotates.
                Rotate(Joint.Body, x: Swing(MaxLean), y: Spin(turns: 6), z: RestTilt + Swing(MaxLean, phase: .25f)))),
        };
    }

    static void DrawSpinningTop(MeshBuilder mesh, Colour colour, Colour bandColour, Colour lidColour)
    {
        Vector2[] tip = [new(0, 0), new(.03f, .02f), new(.06f, .16f), new(0, .16f)];
        var bowl = mesh.CreateSmoothProfile(new(.05f, .14f), new(.3f, .26f), new(.56f, .5f), new(.6f, .6f));
        Vector2[] band = [new(.5f, .57f), new(.61f, .57f), new(.61f, .7f), new(.5f, .7f)];
        var lid = mesh.CreateSmoothProfile(new(.6f, .69f), new(.5f, .8f), new(.2f, .92f), new(.05f, .98f), new(0, .98f));
        Vector2[] knob = [new(0, 0), new(.06f, 0), new(.05f, .25f), new(.1f, .32f), new(.09f, .44f), new(0, .46f)];
        mesh.SetPaint(HandTools.Steel).AddRevolved(segments: 12, edgeRadius: .02f, tip);
        mesh.SetPaint(colour).AddRevolved(segments: 30, bowl);
        mesh.SetPaint(bandColour).AddRevolved(segments: 30, edgeRadius: .02f, band);
        mesh.SetPaint(lidColour).AddRevolved(segments: 30, lid);
        DrawLidDots(mesh);
        mesh.SetPaint(colour).AddRevolved(new(0, .95f, 0), segments: 14, edgeRadius: .04f, knob);
    }

    static void DrawLidDots(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk;
        foreach (var direction in Angle.Directions(8))
        {
            var normal = direction.AtRadius(.5f, 1);
            mesh.AddDot(direction.AtRadius(.42f, .835f), normal, radius: .06f, detail: 2);
        }
    }

    public static void DrawYoyo(MeshBuilder mesh, Colour colour, Colour starColour)
    {
        foreach (float side in stackalloc[] { -1f, 1f })
            using (mesh.PushTransform(new Vector3(0, .42f, side * .05f), pitch: side * 90))
            {
                mesh.SetPaint(colour)
                    .AddRevolved(segments: 30, edgeRadius: .05f, new(0, 0), new(.42f, 0), new(.4f, .12f), new(.2f, .18f), new(0, .18f));
                using (mesh.PushTransform(new Vector3(0, .19f, 0), pitch: 90))
                    mesh.SetPaint(starColour).AddExtruded(Symbols.CreateStar(mesh, radius: .2f), thickness: .04f, edgeRadius: .015f);
            }
        DrawYoyoString(mesh);
    }

    static void DrawYoyoString(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk).AddTube(radius: .022f, segments: 5, new(0, .42f, 0), new(.06f, .9f, 0), new(-.02f, 1.4f, 0));
        mesh.AddTube(radius: .022f, segments: 5,
            [.. Angle.DirectionsBetween(-90, 270, steps: 10)
                .Select(direction => new Vector3(-.02f + direction.X * .08f, 1.48f + direction.Y * .08f, 0))]);
    }

    enum SorterShape { Disc, Star, Square }

    // Colours of the stacking rings, from the bottom up.
    static readonly Colour[] ringColours = [.. Instruments.NoteColours[..4], Instruments.NoteColours[6]];

    /// <summary>Draws a stacking toy: a stick with five rings that get smaller towards the top.</summary>
    public static void DrawStackingRings(MeshBuilder mesh)
    {
        mesh.SetPaint(wood.WithGloss(.4f)).AddRevolved(segments: 26, edgeRadius: .05f,
            new(0, 0), new(.62f, 0), new(.6f, .12f), new(.09f, .14f), new(.07f, 1.6f), new(0, 1.6f));
        for (int i = 0; i < ringColours.Length; i++)
        {
            mesh.Paint = ringColours[i];
            using (mesh.PushTransform(0, .28f + i * .27f, 0)) mesh.AddFlatRing(.4f - i * .055f, thickness: .15f, segments: 24);
        }
        mesh.SetPaint(Palette.Plum).AddSphere(new(0, 1.68f, 0), radius: .17f, detail: 6);
    }

    /// <summary>Draws a shape sorter: a box with a hole for each shape in its lid, and the shapes beside the box.</summary>
    public static void DrawShapeSorter(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddStandingBox(0, 0, .3f, new(1.7f, 1, 1.2f), edgeRadius: .14f, steps: 3);
        mesh.SetPaint(Palette.Milk).AddStandingBox(0, .95f, .3f, new(1.76f, .18f, 1.26f), edgeRadius: .08f);
        DrawSorterHoles(mesh);
        DrawSorterShapes(mesh);
    }

    static void DrawSorterHoles(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Night.WithGloss(.1f));
        foreach (var (x, shape) in new[] { (-.52f, SorterShape.Disc), (0f, SorterShape.Star), (.52f, SorterShape.Square) })
            using (mesh.PushTransform(new Vector3(x, 1.135f, .3f), pitch: 90))
                mesh.AddExtruded(CreateShapeOutline(mesh, shape, size: .2f), thickness: .015f, edgeRadius: .004f);
    }

    static void DrawSorterShapes(MeshBuilder mesh)
    {
        (float X, SorterShape Shape, Colour Colour)[] shapes =
        [
            (-.6f, SorterShape.Disc, Palette.Poppy), (.05f, SorterShape.Star, Palette.Honey), (.65f, SorterShape.Square, Palette.Ocean),
        ];
        foreach (var (x, shape, colour) in shapes)
            using (mesh.PushTransform(new Vector3(x, .16f, -.75f), pitch: 90, yaw: x * 30))
                mesh.SetPaint(colour).AddExtruded(CreateShapeOutline(mesh, shape, size: .21f), thickness: .32f, edgeRadius: .05f);
    }

    static Outline CreateShapeOutline(MeshBuilder mesh, SorterShape shape, float size) => shape switch
    {
        SorterShape.Disc => Outline.Circle(default, size, mesh.GetStepCount(20, min: 10)),
        SorterShape.Star => Symbols.CreateStar(mesh, size * 1.25f),
        _ => mesh.CreateRoundedRectangle(.04f, -size, -size, size, size),
    };

    public static void DrawAbacus(MeshBuilder mesh)
    {
        mesh.SetPaint(wood.WithGloss(.4f)).AddExtruded(
            mesh.CreateRoundedRectangle(.1f, -1, 0, 1, 1.7f),
            thickness: .2f, edgeRadius: .07f,
            mesh.CreateRoundedRectangle(.05f, -.82f, .18f, .82f, 1.52f));
        mesh.ForBothSides(.75f, x => mesh.AddStandingBox(x, 0, 0, new(.3f, .1f, .8f), edgeRadius: .04f));
        DrawBeadRows(mesh);
    }

    static void DrawBeadRows(MeshBuilder mesh)
    {
        for (int row = 0; row < 5; row++)
        {
            float y = .36f + row * .25f;
            mesh.SetPaint(HandTools.Steel).AddTube(radius: .02f, segments: 5, new(-.85f, y, 0), new(.85f, y, 0));
            mesh.Paint = Instruments.NoteColours[row];
            for (int i = 0; i < 7; i++)
                mesh.AddSphere(new(i < row + 2 ? -.74f + i * .165f : .74f - (6 - i) * .165f, y, 0),
                    new Vector3(.075f, .11f, .11f), detail: 3);
        }
    }

    // Drawing materials

    public static void DrawCrayon(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour.WithGloss(.3f)).AddRevolved(segments: 18, edgeRadius: .02f,
            new(0, 0), new(.1f, 0), new(.1f, .92f), new(.07f, .95f), new(.03f, 1.14f), new(0, 1.15f));
        mesh.SetPaint(colour.Mix(Palette.Milk, .45f).WithGloss(.1f)).AddRevolved(new(0, .12f, 0), segments: 18, edgeRadius: .01f,
            new(.07f, 0), new(.112f, 0), new(.112f, .68f), new(.07f, .68f));
        mesh.SetPaint(colour.WithGloss(.1f));
        foreach (float y in stackalloc[] { .18f, .7f })
            mesh.AddRevolved(new(0, y, 0), segments: 18, edgeRadius: .005f, new(.08f, 0), new(.118f, 0), new(.118f, .04f), new(.08f, .04f));
    }

    public static void DrawPencil(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(Palette.Blossom).AddCylinder(radius: .08f, height: .12f, edgeRadius: .03f, segments: 14);
        mesh.SetPaint(HandTools.Steel)
            .AddCylinder(new(0, .1f, 0), radius: .09f, height: .09f, edgeRadius: .01f, segments: 14);
        mesh.SetPaint(colour)
            .AddCylinder(new(0, .18f, 0), radius: .095f, height: .9f, edgeRadius: .01f, segments: 6);
        mesh.SetPaint(Palette.Straw)
            .AddRevolved(new(0, 1.07f, 0), segments: 14, edgeRadius: .01f, new(0, 0), new(.09f, 0), new(.035f, .17f), new(0, .17f));
        mesh.SetPaint(colour)
            .AddRevolved(new(0, 1.22f, 0), segments: 10, edgeRadius: .01f, new(0, 0), new(.038f, 0), new(.008f, .08f), new(0, .08f));
    }

    /// <summary>Draws a paint box with six colours and a brush.</summary>
    public static void DrawPaintBox(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk).AddStandingBox(new(1.6f, .16f, 1.1f), edgeRadius: .06f);
        Colour[] pans = [Palette.Poppy, Palette.Carrot, Palette.Honey, Palette.Leaf, Palette.Ocean, Palette.Plum];
        for (int i = 0; i < 6; i++)
            mesh.SetPaint(pans[i]).AddRevolved(new(-.5f + i % 3 * .5f, .12f, i < 3 ? .27f : -.12f), segments: 20, edgeRadius: .03f,
                new(0, 0), new(.18f, 0), new(.17f, .07f), new(0, .06f));
        using (mesh.PushTransform(new Vector3(-.62f, .23f, -.4f), roll: -90, scale: .95f))
        {
            mesh.SetPaint(Palette.Poppy).AddTube(segments: 9, t => .03f + .02f * MathF.Sin(t * 3), new(0, 0, 0), new(0, .85f, 0));
            mesh.SetPaint(HandTools.Steel).AddTube(radius: .04f, segments: 7, new(0, .82f, 0), new(0, .96f, 0));
            mesh.SetPaint(Palette.Cocoa).AddTube(segments: 8, t => .05f * (1 - t * .8f), new(0, .97f, 0), new(0, 1.2f, 0));
        }
    }

    /// <summary>Draws an easel with an unfinished picture.</summary>
    public static void DrawEasel(MeshBuilder mesh, Colour frame)
    {
        mesh.SetPaint(frame);
        mesh.ForBothSides(.85f, x => mesh.AddTube(radius: .08f, segments: 8, new(x, .08f, -.55f), new(x * .6f, 3, .05f)));
        mesh.AddTube(radius: .08f, segments: 8, new(0, .08f, .95f), new(0, 2.9f, .1f));
        mesh.AddBox(0, .95f, -.48f, new(2, .12f, .34f), edgeRadius: .05f);
        DrawUnfinishedPicture(mesh);
        DrawPaintPots(mesh);
    }

    static void DrawUnfinishedPicture(MeshBuilder mesh)
    {
        using (mesh.PushTransform(new Vector3(0, 1, -.4f), pitch: 12))
        {
            mesh.SetPaint(Palette.Milk.WithGloss(.1f)).AddStandingBox(new(1.9f, 1.55f, .1f), edgeRadius: .04f);
            mesh.SetPaint(Palette.Sky.WithGloss(.2f)).AddBox(0, 1.05f, -.05f, new(1.7f, .8f, .04f), edgeRadius: .015f, steps: 1);
            mesh.SetPaint(Palette.Lime.WithGloss(.2f)).AddBox(-.2f, .35f, -.05f, new(1.3f, .5f, .04f), edgeRadius: .02f, steps: 1);
            mesh.SetPaint(Palette.Honey).AddSphere(new(.5f, 1.2f, -.08f), new Vector3(.19f, .19f, .03f), detail: 5);
            mesh.SetPaint(Palette.Poppy).AddBox(-.35f, .72f, -.085f, new(.5f, .4f, .03f), edgeRadius: .012f, steps: 1);
            mesh.SetPaint(Palette.Cocoa).AddExtruded(new(0, 0, -.085f),
                mesh.RoundedOutline(.02f, new(-.7f, .9f), new(0, .9f), new(-.35f, 1.2f)), thickness: .03f, edgeRadius: .01f);
        }
    }

    static void DrawPaintPots(MeshBuilder mesh)
    {
        foreach (var (i, colour) in new[] { Palette.Poppy, Palette.Honey, Palette.Ocean }.Index())
            mesh.SetPaint(colour).AddRevolved(new(-.5f + i * .3f, 1, -.56f), segments: 14, edgeRadius: .02f,
                new(0, 0), new(.1f, 0), new(.1f, .14f), new(0, .12f));
    }

    public static void DrawBlackboard(MeshBuilder mesh, Colour frame)
    {
        DrawBlackboardFrame(mesh, frame);
        mesh.SetPaint(Palette.Pine.Mix(Palette.Night, .35f).WithGloss(.05f))
            .AddBox(0, 1.95f, .02f, new(2.7f, 1.6f, .1f), edgeRadius: .02f, steps: 1);
        mesh.SetPaint(frame).AddBox(0, 1, -.2f, new(2.6f, .09f, .3f), edgeRadius: .035f);
        DrawChalkDigits(mesh);
        DrawChalks(mesh);
    }

    static void DrawBlackboardFrame(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour);
        mesh.ForBothSides(1.3f, x =>
        {
            mesh.AddStandingBox(x, 0, 0, new(.2f, 2.9f, .2f), edgeRadius: .08f);
            mesh.AddStandingBox(x, 0, 0, new(.26f, .12f, 1.1f), edgeRadius: .05f);
        });
        mesh.AddExtruded(
            mesh.CreateRoundedRectangle(.12f, -1.5f, 1, 1.5f, 2.9f),
            thickness: .22f, edgeRadius: .08f,
            mesh.CreateRoundedRectangle(.06f, -1.32f, 1.18f, 1.32f, 2.72f));
    }

    static void DrawChalkDigits(MeshBuilder mesh)
    {
        foreach (var (x, digit, chalk) in new[] { (-.75f, '1', Palette.Milk), (0f, '2', Palette.Honey), (.75f, '3', Palette.Blossom) })
        {
            mesh.SetPaint(chalk.WithGloss(0));
            using (mesh.PushTransform(x, 1.55f, -.04f)) mesh.AddGlyph(digit, height: .75f, thickness: .055f);
        }
    }

    static void DrawChalks(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk).AddTube(radius: .035f, segments: 6, new(-.6f, 1.08f, -.24f), new(-.35f, 1.08f, -.24f));
        mesh.SetPaint(Palette.Honey).AddTube(radius: .035f, segments: 6, new(-.2f, 1.08f, -.22f), new(0, 1.08f, -.26f));
    }

    public static void DrawCamera(MeshBuilder mesh, Colour colour, Colour trim)
    {
        mesh.SetPaint(colour).AddStandingBox(new(1.25f, .82f, .5f), edgeRadius: .16f, steps: 4);
        mesh.SetPaint(trim).AddStandingBox(0, .5f, 0, new(1.29f, .2f, .54f), edgeRadius: .1f, steps: 3);
        mesh.SetPaint(colour).AddStandingBox(-.05f, .76f, 0, new(.45f, .16f, .36f), edgeRadius: .06f);
        DrawLens(mesh);
        mesh.SetPaint(Palette.Honey.Mix(Palette.Milk, .4f).WithGlow(.8f)).AddBox(.42f, .6f, -.25f, new(.24f, .15f, .06f), edgeRadius: .03f);
        mesh.SetPaint(Palette.Poppy)
            .AddRevolved(new(.43f, .81f, 0), segments: 16, edgeRadius: .02f, new(0, 0), new(.1f, 0), new(.09f, .08f), new(0, .09f));
        DrawCameraStrap(mesh);
    }

    static void DrawLens(MeshBuilder mesh)
    {
        using (mesh.PushTransform(-.05f, .4f, -.22f))
        {
            mesh.SetPaint(Palette.Night).AddUprightDisc(radius: .33f, thickness: .22f, edgeRadius: .05f, segments: 30);
            using (mesh.PushTransform(0, 0, -.19f))
                mesh.SetPaint(Palette.Milk.Mix(Palette.Night, .2f))
                    .AddUprightDisc(radius: .25f, thickness: .1f, edgeRadius: .03f, segments: 26);
            using (mesh.PushTransform(0, 0, -.27f))
                mesh.SetPaint(Palette.Sky).AddSphere(default, new Vector3(.19f, .19f, .05f), detail: 6);
            mesh.SetPaint(Palette.Milk).AddSphere(new(-.07f, .07f, -.31f), new Vector3(.04f, .04f, .015f), detail: 3);
        }
    }

    static void DrawCameraStrap(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Cocoa).AddTube(radius: .03f, segments: 6,
            new(-.62f, .65f, 0), new(-.85f, .35f, .1f), new(-.7f, .04f, .3f), new(0, .03f, .42f), new(.7f, .04f, .3f),
            new(.85f, .35f, .1f), new(.62f, .65f, 0));
    }

    /// <summary>Draws a bubble wand.</summary>
    public static void DrawBubbleWand(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddRevolved(segments: 14, mesh.CreateSmoothProfile(
            new(0, 0), new(.07f, .02f), new(.08f, .12f), new(.05f, .4f), new(.04f, .8f)));
        using (mesh.PushTransform(0, 1.08f, 0)) mesh.AddUprightRing(radius: .28f, thickness: .045f, segments: 24);
        mesh.SetPaint(Palette.Honey);
        mesh.AddExtruded(new(0, .78f, 0), Symbols.CreateStar(mesh, radius: .13f), thickness: .1f, edgeRadius: .04f);
    }

    public static void DrawBubbles(MeshBuilder mesh)
    {
        foreach (var (x, y, z, size) in new[] { (-.5f, 1.35f, -.1f, .2f), (-.85f, 1.72f, .05f, .14f), (-.35f, 1.85f, .1f, .11f),
            (-1.05f, 1.25f, 0f, .09f) })
            mesh.AddSphere(new(x, y, z), size, detail: 6);
    }

    public static void DrawUmbrella(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        DrawHandle();
        DrawCanopy();
        mesh.SetPaint(Palette.Milk).AddSphere(new(0, 2.26f, 0), radius: .08f, detail: 4);

        void DrawHandle()
        {
            mesh.SetPaint(Palette.Milk).AddTube(radius: .04f, segments: 7, new(0, .35f, 0), new(0, 2.2f, 0));
            mesh.SetPaint(Palette.Poppy).AddTube(radius: .065f, segments: 8, new(0, .55f, 0), new(0, .2f, 0), new(.1f, .08f, 0),
                new(.22f, .12f, 0), new(.25f, .26f, 0));
        }

        void DrawCanopy()
        {
            Paint first = colour.WithGloss(.4f);
            Paint second = secondColour.WithGloss(.4f);
            using (mesh.PushTransform(0, 1.45f, 0))
            {
                mesh.AddRevolvedPanels(5, Outline.Arc(new(1.15f, .78f), steps: 8, from: .5f, to: 1),
                    first, second, first, second, first, second, first, second);
                mesh.AddRevolvedPanels(5, Outline.RoundedOpen(radius: .02f, steps: 1, new(0, .5f), new(1.13f, 0)),
                    second, first, second, first, second, first, second, first);
            }
        }
    }
}
