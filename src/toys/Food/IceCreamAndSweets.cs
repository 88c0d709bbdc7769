using static Toybox.Toys.Food.FoodBuilder;

namespace Toybox.Toys.Food;

/// <summary>
/// Models of ice cream and sweets. Cones and scoops have their final size. The others are about two units wide, and the methods of <see
/// cref="Toy"/> scale them down.
/// </summary>
static class IceCreamAndSweets
{
    static readonly Colour waffle = Palette.Straw.Mix(Palette.Carrot, .38f);

    public const float ConeHeight = .62f;
    public const float ScoopRadius = .25f;

    /// <summary>Draws an ice-cream cone that stands on its tip.</summary>
    public static void DrawCone(MeshBuilder mesh)
    {
        mesh.SetPaint(waffle.WithGloss(.25f)).AddRevolved(segments: 24, edgeRadius: .03f,
            new(0, 0), new(.04f, 0), new(.24f, ConeHeight), new(.2f, ConeHeight), new(0, ConeHeight - .14f));
        mesh.SetPaint(waffle.Mix(Palette.Cocoa, .28f).WithGloss(.2f));
        if (mesh.Level != DetailLevel.Near) return;
        for (int i = 0; i < 8; i++)
            foreach (int winding in (ReadOnlySpan<int>)[-1, 1])
                mesh.AddTube(radius: .011f, segments: 4, [.. Enumerable.Range(0, 4).Select(k =>
                {
                    float progress = .12f + k * .27f;
                    var direction = Angle.Direction(i * 45 + winding * progress * 75) * (.04f + .2f * progress + .002f);
                    return new Vector3(direction.X, progress * ConeHeight, direction.Y);
                })]);
    }

    /// <summary>
    /// Draws a scoop of ice cream with a ruffled lower edge. Its origin is the point at which it rests on the cone or on another scoop.
    /// </summary>
    public static void DrawScoop(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour.WithGloss(.45f)).AddSphere(new(0, ScoopRadius * .75f, 0), ScoopRadius, detail: 7);
        if (mesh.Level == DetailLevel.Far) return;
        foreach (var (i, direction) in Angle.Directions(13).Index())
            mesh.AddSphere(new(direction.X * ScoopRadius * .84f, .035f + i % 2 * .015f, direction.Y * ScoopRadius * .84f),
                new Vector3(.075f, .05f, .075f), detail: 3);
    }

    /// <summary>Draws an ice-cream cone with scoops.</summary>
    public static void DrawScoops(MeshBuilder mesh, params ReadOnlySpan<Colour> scoops)
    {
        DrawCone(mesh);
        for (int i = 0; i < scoops.Length; i++)
            using (mesh.PushTransform(0, ConeHeight - .04f + i * ScoopRadius * 1.42f, 0)) DrawScoop(mesh, scoops[i]);
    }

    /// <summary>Creates an ice lolly in two colours.</summary>
    /// <param name="bottomColour">Colour of the lower part.</param>
    public static Model CreateLolly(Colour topColour, Colour bottomColour, int bites)
    {
        var block = Sdf.Box(.72f, 1.15f, .3f, cornerRadius: .28f);
        var roundedEnd = Sdf.Capsule(new(0, -.6f, 0), new(0, .9f, 0), radius: .72f, endRadius: .72f).Scaled(1, 1, .42f);
        var ice = block.UnionWith(.1f, roundedEnd).At(0, 1.9f, 0)
            .SubtractedBy(.1f, CreateGroove(x: -.26f))
            .SubtractedBy(.1f, CreateGroove(x: .26f));
        var eaten = CreateRowBites(bites, direction: -Vector3.UnitY, start: -3.2f, biteLength: .5f, halfWidth: .9f);
        return BuildFood(eaten,
            mesh => mesh.SetPaint(Crockery.WoodColour.WithGloss(.3f)).AddBox(0, .45f, 0, new(.3f, .9f, .14f), edgeRadius: .06f),
            new FoodPart(ice, topColour.WithGloss(.8f), topColour.Mix(Palette.Milk, .3f).WithGloss(.5f),
                [new(Sdf.HalfSpace(Vector3.UnitY, height: 1.75f), bottomColour.WithGloss(.8f))]));

        static Shape CreateGroove(float x) => Sdf.Capsule(new(x, 1.3f, -.42f), new(x, 2.5f, -.42f), radius: .12f, endRadius: .12f);
    }

    public static void DrawSundae(MeshBuilder mesh, Colour firstColour, Colour secondColour)
    {
        DrawSundaeGlass(mesh);
        (Vector3 Position, Colour Colour)[] scoops =
        [
            (new(-.38f, 1.75f, -.15f), firstColour),
            (new(.4f, 1.72f, -.1f), secondColour),
            (new(0, 1.8f, .36f), Palette.Milk),
            (new(0, 2.3f, 0), Palette.Blossom),
        ];
        foreach (var (position, colour) in scoops) mesh.SetPaint(colour.WithGloss(.45f)).AddSphere(position, radius: .46f, detail: 6);
        DrawSauce(mesh);
        mesh.SetPaint(Palette.Poppy).AddSphere(new(0, 2.92f, 0), radius: .17f, detail: 4);
        DrawWafer(mesh);
    }

    static void DrawSundaeGlass(MeshBuilder mesh) => mesh.SetPaint(Palette.Sky.Mix(Palette.Milk, .5f))
        .AddRevolved(segments: 30, edgeRadius: .05f, new(0, 0), new(.6f, 0), new(.55f, .1f), new(.12f, .24f), new(.12f, .6f),
            new(.8f, 1.15f), new(.95f, 1.7f), new(.86f, 1.7f), new(.7f, 1.3f), new(0, 1.2f));

    static void DrawSauce(MeshBuilder mesh)
    {
        mesh.SetPaint(Cakes.Chocolate)
            .AddRevolved(new(0, 2.42f, 0), segments: 20, edgeRadius: .04f, new(.42f, -.02f), new(.36f, .18f), new(0, .38f));
        foreach (float angle in stackalloc[] { -90f, -20, 60, 190 })
        {
            var direction = Angle.Direction(angle);
            mesh.AddTube(radius: .09f, segments: 7, new(direction.X * .36f, 2.52f, direction.Y * .36f),
                new(direction.X * .46f, 2.22f, direction.Y * .46f));
        }
    }

    static void DrawWafer(MeshBuilder mesh)
    {
        using (mesh.PushTransform(new Vector3(.55f, 2.1f, .2f), roll: -24))
            mesh.SetPaint(waffle.WithGloss(.2f)).AddBox(new(.16f, 1.5f, .16f), edgeRadius: .04f, steps: 1);
    }

    /// <summary>Draws a lollipop with a spiral in a second colour.</summary>
    public static void DrawLollipop(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        mesh.SetPaint(Palette.Milk).AddTube(radius: .07f, segments: 8, new(0, .07f, 0), new(0, 1.7f, 0));
        using var _ = mesh.PushTransform(0, 2.35f, .12f);
        mesh.SetPaint(colour).AddUprightDisc(radius: .9f, thickness: .34f, edgeRadius: .14f, segments: 34);
        mesh.Paint = secondColour;
        int steps = mesh.GetStepCount(34, min: 16);
        int sides = mesh.Level == DetailLevel.Near ? 8 : 5;
        foreach (float startAngle in stackalloc[] { 0f, 180f })
            mesh.AddTube(sides, t => .05f + .06f * t, [.. Enumerable.Range(0, steps).Select(i => GetSpiralPoint(startAngle, i))]);

        Vector3 GetSpiralPoint(float startAngle, int i)
        {
            float angle = startAngle + i * 500f / steps;
            float distanceFromCentre = .08f + .72f * i / steps;
            return new(Angle.Direction(angle) * distanceFromCentre, -.33f);
        }
    }

    /// <summary>Height of the middle of a sweet that lies on the ground.</summary>
    const float SweetHeight = .62f;

    /// <summary>Draws a sweet in a wrapper that is twisted at both ends.</summary>
    public static void DrawSweet(MeshBuilder mesh, Colour paper)
    {
        mesh.SetPaint(paper).AddSphere(new(0, SweetHeight, 0), new Vector3(.78f, .6f, .6f), detail: 8);
        DrawSweetStripes(mesh, paper.Mix(Palette.Milk, .45f));
        mesh.SetPaint(paper);
        mesh.ForBothSides(1, side => DrawPaperTwist(mesh, side));
    }

    static void DrawSweetStripes(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour);
        for (int i = -1; i < 2; i++)
            using (mesh.PushTransform(new Vector3(i * .38f, SweetHeight, 0), roll: 90))
                mesh.AddFlatRing(.595f - MathF.Abs(i) * .075f, thickness: .05f, segments: 20);
    }

    static void DrawPaperTwist(MeshBuilder mesh, float side)
    {
        for (int i = 0; i < 5; i++)
        {
            var direction = Angle.Direction(i * 72 + 10);
            mesh.AddTube(segments: 8, t => .07f + .13f * t,
                new(side * .72f, SweetHeight, 0), new(side * 1.35f, SweetHeight + direction.X * .36f, direction.Y * .36f));
        }
    }

    public static Model CreateChocolateBar(Colour paper, int bites)
    {
        const float ColumnSpacing = .64f;
        const float RowSpacing = .72f;
        Shape slab = Sdf.Box(1, .16f, 1.5f, cornerRadius: .08f).At(0, .16f, 0);
        Shape piece = Sdf.Box(.27f, .09f, .28f, cornerRadius: .07f);
        Shape bar = slab.UnionWith(.05f, GetDistanceFromPieces);
        var eaten = CreateRowBites(bites, direction: -Vector3.UnitZ, start: -1.65f, biteLength: .34f, halfWidth: 1.1f);
        return BuildFood(eaten, DrawWrapper,
            new FoodPart(bar, Cakes.Chocolate.WithGloss(.6f), Palette.Cocoa.WithGloss(.3f), CellSize: .1f));

        // All twelve pieces of the chocolate bar are copies of one: move each point into the cell of the first piece.
        float GetDistanceFromPieces(Vector3 point)
        {
            float column = Math.Clamp(MathF.Round(point.X / ColumnSpacing), -1, 1);
            float row = Math.Clamp(MathF.Round(point.Z / RowSpacing + .5f), -1, 2);
            return piece(new(point.X - ColumnSpacing * column, point.Y - .34f, point.Z + .02f - RowSpacing * (row - .5f)));
        }

        void DrawWrapper(MeshBuilder mesh)
        {
            mesh.SetPaint(paper).AddStandingBox(0, -.02f, -.72f, new(2.2f, .5f, 1.7f), edgeRadius: .07f);
            mesh.SetPaint(Kitchens.Steel).AddStandingBox(0, 0, .18f, new(2.14f, .42f, .2f), edgeRadius: .04f);
            using (mesh.PushTransform(new Vector3(0, .5f, -.75f), pitch: 90))
                mesh.SetPaint(Palette.Milk).AddExtruded(Symbols.CreateStar(mesh, radius: .42f), thickness: .06f, edgeRadius: .02f);
        }
    }

    public static void DrawCandyFloss(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(Palette.Milk).AddRevolved(segments: 14, edgeRadius: .02f, new(0, 0), new(.05f, 0), new(.15f, 1.35f), new(0, 1.35f));
        mesh.SetPaint(colour.WithGloss(.05f)).AddMetaballs(
            [new(0, 2.2f, 0, .8f),
                .. Sdf.PointsOnSphere(13)
                    .Select(direction => new Vector4(direction.X * .66f, 2.2f + direction.Y * .78f, direction.Z * .66f, .4f))],
            blendDistance: .42f, detail: 14);
    }

    public static void DrawPopcorn(MeshBuilder mesh, Colour stripes)
    {
        var side = Outline.RoundedOpen(.04f, mesh.GetStepCount(2, min: 0), new(0, 0), new(.66f, 0), new(.92f, 1.55f), new(.85f, 1.55f));
        Paint red = stripes.WithGloss(.25f);
        Paint white = Palette.Milk.WithGloss(.25f);
        mesh.AddRevolvedPanels(4, side, red, white, red, white, red, white, red, white, red, white);
        var random = new Random(3);
        foreach (var direction in Sdf.PointsOnSphere(mesh.Level == DetailLevel.Near ? 26 : 14, minHeight: .1f))
        {
            var position = new Vector3(direction.X * .74f, 1.45f + direction.Y * .5f, direction.Z * .74f);
            mesh.Paint = Palette.Milk.Mix(Palette.Honey, random.NextSingle() * .35f).WithGloss(.15f);
            mesh.AddMetaballs(
                [new(position, .17f), new(position + new Vector3(.13f, .05f, .03f), .12f),
                    new(position + new Vector3(-.1f, .08f, -.08f), .12f)],
                blendDistance: .03f, detail: 3);
        }
        mesh.SetPaint(Palette.Milk.Mix(Palette.Honey, .2f).WithGloss(.15f)).AddRevolved(new(0, 1.42f, 0), segments: 18, Outline.SmoothOpen(
            new(.85f, 0), new(.6f, .3f), new(0, .42f)));
    }
}
