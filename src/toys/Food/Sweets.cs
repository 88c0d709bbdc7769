namespace Toybox.Toys.Food;

/// <summary>Models of sweets, about two units wide. The factory methods of <see cref="Toy"/> scale them to their final size.</summary>
static class Sweets
{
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
        {
            var spiral = Enumerable.Range(0, steps).Select(i => GetSpiralPoint(startAngle, (float)i / steps));
            mesh.AddTaperedTube(startRadius: .05f, endRadius: .11f, sides, [.. spiral]);
        }

        static Vector3 GetSpiralPoint(float startAngle, float progress) =>
            new(Angle.Direction(startAngle + progress * 500) * (.08f + .72f * progress), -.33f);
    }

    /// <summary>Draws a striped sweet in a wrapper with twisted ends.</summary>
    public static void DrawSweet(MeshBuilder mesh, Colour paper)
    {
        using var _ = mesh.PushTransform(0, .62f, 0);
        mesh.SetPaint(paper).AddSphere(default, new Vector3(.78f, .6f, .6f), detail: 8);
        mesh.SetPaint(paper.Mix(Palette.Milk, .45f));
        foreach (var (x, radius) in new[] { (-.38f, .52f), (0, .595f), (.38f, .52f) })
            using (mesh.PushTransform(new Vector3(x, 0, 0), roll: 90)) mesh.AddFlatRing(radius, thickness: .05f, segments: 20);
        mesh.SetPaint(paper);
        mesh.ForBothSides(1, DrawPaperTwist);

        void DrawPaperTwist(float side)
        {
            foreach (var direction in Angle.Directions(5, startAngle: 10))
                mesh.AddTaperedTube(startRadius: .07f, endRadius: .2f, segments: 8,
                    new(side * .72f, 0, 0), new(side * 1.35f, direction.X * .36f, direction.Y * .36f));
        }
    }

    /// <summary>Creates a half-unwrapped bar of chocolate.</summary>
    public static Model CreateChocolateBar(Colour paper, int bites)
    {
        const float ColumnSpacing = .64f, RowSpacing = .72f;
        Shape slab = Sdf.Box(1, .16f, 1.5f, cornerRadius: .08f).At(0, .16f, 0);
        Shape piece = Sdf.Box(.27f, .09f, .28f, cornerRadius: .07f);
        FoodPart bar = new(slab.UnionWith(.05f, GetDistanceFromPieces), Cakes.Chocolate.WithGloss(.6f), Palette.Cocoa.WithGloss(.3f),
            CellSize: .1f);
        var eaten = Bites.FromEnd(bites, direction: -Vector3.UnitZ, start: -1.65f, length: .34f, halfWidth: 1.1f);
        return FoodModel.Create([bar], eaten, DrawWrapper);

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
            mesh.SetPaint(Palette.Milk)
                .AddFlatPlate(new(0, .5f, -.75f), Symbols.CreateStar(mesh, radius: .42f), thickness: .06f, edgeRadius: .02f);
        }
    }

    public static void DrawCandyFloss(MeshBuilder mesh, Colour colour)
    {
        Vector3 centre = new(0, 2.2f, 0);
        mesh.SetPaint(Palette.Milk).AddRevolved(segments: 14, edgeRadius: .02f, new(0, 0), new(.05f, 0), new(.15f, 1.35f), new(0, 1.35f));
        var tufts = Sdf.PointsOnSphere(13).Select(direction => new Vector4(centre + direction * new Vector3(.66f, .78f, .66f), .4f));
        mesh.SetPaint(colour.WithGloss(.05f)).AddMetaballs([new(centre, .8f), .. tufts], blendDistance: .42f, detail: 14);
    }

    /// <summary>Draws a striped tub of popcorn.</summary>
    public static void DrawPopcorn(MeshBuilder mesh, Colour stripes)
    {
        const int StripePairs = 5;
        var side = Outline.RoundedOpen(.04f, mesh.GetStepCount(2, min: 0), new(0, 0), new(.66f, 0), new(.92f, 1.55f), new(.85f, 1.55f));
        Paint[] stripePair = [stripes.WithGloss(.25f), Palette.Milk.WithGloss(.25f)];
        mesh.AddRevolvedPanels(4, side, [.. Enumerable.Repeat(stripePair, StripePairs).SelectMany(pair => pair)]);
        var random = new Random(3);
        foreach (var direction in Sdf.PointsOnSphere(mesh.Level == DetailLevel.Near ? 26 : 14, minHeight: .1f))
        {
            mesh.Paint = Palette.Milk.Mix(Palette.Honey, random.NextSingle() * .35f).WithGloss(.15f);
            DrawPoppedGrain(new(direction.X * .74f, 1.45f + direction.Y * .5f, direction.Z * .74f));
        }
        mesh.SetPaint(Palette.Milk.Mix(Palette.Honey, .2f).WithGloss(.15f))
            .AddRevolved(new(0, 1.42f, 0), segments: 18, Outline.SmoothOpen(new(.85f, 0), new(.6f, .3f), new(0, .42f)));

        void DrawPoppedGrain(Vector3 position)
        {
            Vector3 rightBulge = new(.13f, .05f, .03f), leftBulge = new(-.1f, .08f, -.08f);
            mesh.AddMetaballs([new(position, .17f), new(position + rightBulge, .12f), new(position + leftBulge, .12f)],
                blendDistance: .03f, detail: 3);
        }
    }
}
