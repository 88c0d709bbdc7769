namespace Toybox.Toys.Playthings;

/// <summary>Models of seasonal decorations, such as a painted egg, a carved pumpkin and a decorated fir tree.</summary>
static class SeasonalDecorations
{
    public static void DrawPaintedEgg(MeshBuilder mesh, Colour first, Colour second)
    {
        DrawBand(-90, -45, first);
        DrawBand(-45, -18, second);
        DrawBand(-18, 12, Palette.Milk);
        DrawBand(12, 38, second);
        DrawBand(38, 90, first);
        if (mesh.Level != DetailLevel.Far) DrawDots();

        // Draws a horizontal band on the surface of the egg, between two latitudes in degrees.
        void DrawBand(float from, float to, Colour colour)
        {
            int steps = mesh.GetStepCount(6, min: 2);
            var profile = Angle.DirectionsBetween(from, to, steps).Select(GetProfilePoint);
            mesh.SetPaint(colour).AddRevolved(segments: 28, Outline.SmoothOpen([.. profile]));
        }

        void DrawDots()
        {
            var belt = GetProfilePoint(Angle.Direction(-3));
            mesh.Paint = Palette.Poppy;
            foreach (var position in Drawing.PointsOnCircle(9, radius: belt.X, belt.Y))
                mesh.AddDot(position, outward: position with { Y = 0 }, radius: .06f, detail: 2);
        }

        static Vector2 GetProfilePoint(Vector2 direction)
        {
            float radius = MathF.Max(direction.X, 0) * .4f * (1 - .13f * direction.Y);
            return new(radius, .52f + .52f * direction.Y);
        }
    }

    /// <summary>Creates a pumpkin lantern with a glowing grin.</summary>
    public static Model CreatePumpkinLantern()
    {
        var eye = CreateEye();
        var grin = CreateGrin();
        Paint candlelight = Palette.Honey.WithGlow(1);
        var pumpkin = ShapeMesher.Build(CreateSkin(), Palette.Carrot.WithGloss(.6f),
            [
                new(eye.At(-.34f, .82f, 0), candlelight), new(eye.At(.34f, .82f, 0), candlelight),
                new(grin.At(0, .68f, 0), candlelight),
            ],
            cellSize: .06f);
        return Model.Create(mesh =>
        {
            mesh.AddModel(pumpkin);
            mesh.SetPaint(Palette.Leaf).AddTaperedTube(startRadius: .13f, endRadius: .09f, segments: 10,
                new(0, 1.05f, 0), new(.03f, 1.3f, 0), new(.2f, 1.5f, 0));
        });

        static Shape CreateSkin()
        {
            var ribs = Drawing.PointsOnCircle(9, radius: .5f, y: .62f, startAngle: 10).Select(Sdf.Ellipsoid(.52f, .62f, .52f).At);
            return Sdf.SmoothUnion(.09f, [.. ribs]);
        }

        // Creates a triangular prism that cuts an eye into the front of the pumpkin.
        static Shape CreateEye() => Sdf.HalfSpace(Vector3.UnitZ, height: 0)
            .IntersectedWith(0, Sdf.HalfSpace(new(0, -1, 0), height: .1f))
            .IntersectedWith(0, Sdf.HalfSpace(new(.85f, .5f, 0), height: .12f))
            .IntersectedWith(0, Sdf.HalfSpace(new(-.85f, .5f, 0), height: .12f));

        static Shape CreateGrin()
        {
            var mouth = Sdf.Cylinder(radius: .52f, halfHeight: 2, cornerRadius: .01f).Rotated(x: 90).At(0, .1f, -1);
            var upperLip = Sdf.Cylinder(radius: .6f, halfHeight: 4, cornerRadius: .01f).Rotated(x: 90).At(0, .36f, 0);
            var upperTooth = Sdf.Box(.07f, .09f, 4, cornerRadius: .01f).At(0, -.2f, 0);
            var lowerTooth = Sdf.Box(.06f, .07f, 4, cornerRadius: .01f);
            return mouth.SubtractedBy(0, upperLip).SubtractedBy(0, upperTooth)
                .SubtractedBy(0, lowerTooth.At(.2f, -.36f, 0)).SubtractedBy(0, lowerTooth.At(-.2f, -.36f, 0));
        }
    }

    /// <summary>Draws a fir tree with baubles and lights, and with a star at the top.</summary>
    public static void DrawFestiveTree(MeshBuilder mesh)
    {
        const int RingCount = 4, BeadCount = 30;
        const float BeadsPerRing = (float)BeadCount / RingCount;
        mesh.AddRingTree(Palette.Pine, Palette.Leaf, RingCount);
        for (int i = 0; i < BeadCount; i++)
        {
            bool isBauble = i % 2 == 0;
            if (isBauble) DrawBead(i, PartyDecorations.Colours[i / 2 % PartyDecorations.Colours.Length], radius: .16f);
            else DrawBead(i, Palette.Honey.WithGlow(1), radius: .08f);
        }
        mesh.SetPaint(Palette.Honey.WithGlow(.7f))
            .AddExtruded(new(0, 4.35f, 0), Symbols.CreateStar(mesh, radius: .42f), thickness: .18f, edgeRadius: .07f);

        void DrawBead(int i, Paint paint, float radius) =>
            mesh.SetPaint(paint).AddSphere(GetBeadPosition(i), radius, mesh.Level == DetailLevel.Near ? 4 : 2);

        // Returns the position of a bauble or light on the visible, sloping part of a ring of branches.
        static Vector3 GetBeadPosition(int i)
        {
            int ring = (int)(i / BeadsPerRing);
            float ringRadius = 1.45f - .2625f * ring;
            float ringHeight = .92f - .06f * ring;
            float ringBottom = .8f + .88f * ring - .03f * ring * (ring - 1);
            float relativeHeight = .32f + .36f * (i % BeadsPerRing) / BeadsPerRing;
            float radius = ringRadius * (1 - .38f * relativeHeight);
            var direction = Angle.Direction(i * 52);
            return direction.AtRadius(radius, ringBottom + ringHeight * relativeHeight);
        }
    }

    /// <summary>Draws a bauble for a tree. The origin is at the loop by which it hangs.</summary>
    public static void DrawBauble(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddSphere(new(0, -.62f, 0), radius: .4f, detail: 8);
        mesh.SetPaint(Palette.Milk)
            .AddRevolved(new(0, -.67f, 0), segments: 28, edgeRadius: .02f, new(.3f, 0), new(.408f, 0), new(.408f, .1f), new(.3f, .1f));
        mesh.SetPaint(Palette.Honey).AddCylinder(new(0, -.26f, 0), radius: .1f, height: .1f, edgeRadius: .02f, segments: 14);
        mesh.DrawAt(new(0, -.09f, 0), mesh => mesh.AddUprightRing(radius: .07f, thickness: .018f, segments: 12));
    }

    /// <summary>Draws a stocking filled with presents. The stocking hangs down from the origin.</summary>
    public static void DrawStocking(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour.WithGloss(.08f)).AddExtruded(
            mesh.RoundedOutline(.16f,
                new(-.3f, -.1f), new(.28f, -.1f), new(.28f, -1.1f), new(.2f, -1.45f), new(-.55f, -1.45f), new(-.72f, -1.22f),
                new(-.6f, -1), new(-.3f, -.92f)),
            thickness: .36f, edgeRadius: .16f);
        mesh.SetPaint(Palette.Milk.WithGloss(.05f)).AddBox(0, -.12f, 0, new(.78f, .3f, .46f), edgeRadius: .14f, steps: 3);
        mesh.SetPaint(Palette.Leaf.WithGloss(.08f)).AddSphere(new(-.5f, -1.22f, 0), new Vector3(.23f, .22f, .2f), detail: 5);
        DrawBall();
        DrawCane();
        DrawRibbon();

        void DrawBall() => mesh.SetPaint(Palette.Honey).AddSphere(new(-.08f, .12f, 0), radius: .14f, detail: 4);

        void DrawCane() => mesh.SetPaint(Palette.Poppy)
            .AddTube(radius: .045f, segments: 7, new(.12f, 0, 0), new(.14f, .28f, 0), new(.28f, .34f, 0), new(.34f, .2f, 0));

        void DrawRibbon() => mesh.SetPaint(colour)
            .AddTube(radius: .03f, segments: 5, new(.32f, -.05f, 0), new(.42f, .1f, 0), new(.34f, .02f, 0));
    }

    public static void DrawCandyCane(MeshBuilder mesh, Colour stripe)
    {
        const float StemX = .18f;
        var hook = Angle.DirectionsBetween(15, 180, steps: 5).Select(GetHookPoint);
        mesh.SetPaint(Palette.Milk).AddTube(radius: .08f, segments: 10,
            [new(StemX, .08f, 0), new(StemX, .45f, 0), new(StemX, .82f, 0), .. hook, new(-.23f, .82f, 0)]);
        mesh.Paint = stripe;
        for (int i = 0; i < 7; i++) DrawStripe(new(StemX, .16f + i * .12f, 0), roll: 32, bottom: 0, top: .05f);
        foreach (float angle in stackalloc[] { 55f, 100, 150 })
            DrawStripe(GetHookPoint(Angle.Direction(angle)), roll: angle + 25, bottom: -.02f, top: .03f);

        static Vector3 GetHookPoint(Vector2 direction) => new(direction.X * .2f - .02f, .92f + direction.Y * .2f, 0);

        // Draws a slanted stripe around the candy cane.
        void DrawStripe(Vector3 position, float roll, float bottom, float top)
        {
            using (mesh.PushTransform(position, roll: roll))
                mesh.AddRevolved(segments: 14, edgeRadius: .008f,
                    new(.06f, bottom), new(.092f, bottom), new(.092f, top), new(.06f, top));
        }
    }

    /// <summary>Draws the base and the contents of a snow globe, without the glass.</summary>
    public static void DrawSnowGlobe(MeshBuilder mesh, Colour foot)
    {
        mesh.SetPaint(foot).AddRevolved(segments: 30, edgeRadius: .06f, new(0, 0), new(.62f, 0), new(.5f, .3f), new(0, .3f));
        mesh.SetPaint(Palette.Honey)
            .AddExtruded(new(0, .2f, -.55f), Symbols.CreateStar(mesh, radius: .12f), thickness: .04f, edgeRadius: .015f);
        mesh.SetPaint(Palette.Milk.WithGloss(.1f)).AddSphere(new(0, .32f, 0), new Vector3(.45f, .13f, .45f), detail: 6);
        using (mesh.PushTransform(new Vector3(.12f, .38f, .08f), scale: .13f)) mesh.AddRingTree(Palette.Pine, Palette.Leaf, rings: 3);
        mesh.DrawAt(new(-.16f, .4f, -.12f), DrawTinySnowman);
        if (mesh.Level != DetailLevel.Far) mesh.DrawAt(new(0, .75f, 0), DrawSnowflakes);
    }

    static void DrawTinySnowman(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk).AddSphere(new(0, .07f, 0), radius: .11f, detail: 4);
        mesh.AddSphere(new(0, .22f, 0), radius: .08f, detail: 4);
        mesh.SetPaint(Palette.Carrot).AddSphere(new(0, .22f, -.09f), new Vector3(.015f, .015f, .04f), detail: 2);
        mesh.SetPaint(Palette.Poppy)
            .AddRevolved(new(0, .28f, 0), segments: 10, edgeRadius: .01f, new(0, 0), new(.06f, 0), new(.05f, .06f), new(0, .06f));
    }

    static void DrawSnowflakes(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk;
        foreach (var direction in Sdf.PointsOnSphere(22))
        {
            float distance = .25f + .18f * MathF.Abs(direction.X + direction.Z);
            mesh.AddSphere(direction * distance, radius: .022f, detail: 2);
        }
    }

    /// <summary>Draws the glass sphere of a snow globe.</summary>
    public static void DrawGlobe(MeshBuilder mesh) => mesh.AddSphere(new(0, .74f, 0), radius: .56f, detail: 9);
}
