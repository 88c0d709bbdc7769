namespace Toybox.Toys.Food;

/// <summary>
/// Models of ice cream. Cones and scoops are created in their final size. All other models are about two units wide, and the factory
/// methods of <see cref="Toy"/> scale them down.
/// </summary>
static class IceCreams
{
    public const float ConeHeight = .62f;
    public const float ScoopRadius = .25f;

    /// <summary>Vertical distance between the centres of stacked scoops, in units.</summary>
    public const float ScoopSpacing = 1.42f * ScoopRadius;

    /// <summary>Depth by which the lowest scoop sinks into the cone, in units.</summary>
    const float ScoopDepth = .04f;

    const float ConeTipRadius = .04f;
    const float ConeRimRadius = .24f;

    /// <summary>Height of the lowest scoop above the tip of the cone, in units.</summary>
    public const float ScoopY = ConeHeight - ScoopDepth;

    static readonly Colour waffle = Palette.Straw.Mix(Palette.Carrot, .38f);

    /// <summary>Draws an ice-cream cone with scoops.</summary>
    public static void DrawScoops(MeshBuilder mesh, params ReadOnlySpan<Colour> scoops)
    {
        DrawCone(mesh);
        for (int i = 0; i < scoops.Length; i++)
            using (mesh.PushTransform(0, ScoopY + i * ScoopSpacing, 0)) DrawScoop(mesh, scoops[i]);
    }

    /// <summary>Draws an ice-cream cone that stands on its tip.</summary>
    public static void DrawCone(MeshBuilder mesh)
    {
        mesh.SetPaint(waffle.WithGloss(.25f)).AddRevolved(segments: 24, edgeRadius: .03f,
            new(0, 0), new(ConeTipRadius, 0), new(ConeRimRadius, ConeHeight), new(.2f, ConeHeight), new(0, ConeHeight - .14f));
        mesh.SetPaint(waffle.Mix(Palette.Cocoa, .28f).WithGloss(.2f));
        if (mesh.Level == DetailLevel.Near) DrawWafflePattern(mesh);
    }

    /// <summary>Draws the waffle pattern of a cone: two sets of spiral lines that cross each other.</summary>
    static void DrawWafflePattern(MeshBuilder mesh)
    {
        for (int startAngle = 0; startAngle < 360; startAngle += 45)
            foreach (float twist in stackalloc[] { -75f, 75f })
            {
                var line = Enumerable.Range(0, 4).Select(i => GetPointOnCone(startAngle, twist, relativeHeight: .12f + i * .27f));
                mesh.AddTube(radius: .011f, segments: 4, [.. line]);
            }

        static Vector3 GetPointOnCone(float startAngle, float twist, float relativeHeight)
        {
            const float Elevation = .002f;
            float radius = Blend.LerpUnclamped(ConeTipRadius, ConeRimRadius, relativeHeight) + Elevation;
            return (Angle.Direction(startAngle + twist * relativeHeight) * radius).AtHeight(relativeHeight * ConeHeight);
        }
    }

    /// <summary>
    /// Draws a scoop of ice cream with a ruffled lower edge. Its origin is the point at which it rests on the cone or on another scoop.
    /// </summary>
    public static void DrawScoop(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour.WithGloss(.45f)).AddSphere(new(0, ScoopRadius * .75f, 0), ScoopRadius, detail: 7);
        if (mesh.Level == DetailLevel.Far) return;
        foreach (var (i, direction) in Angle.Directions(13).Index())
            mesh.AddSphere((direction * ScoopRadius * .84f).AtHeight(.035f + i % 2 * .015f), new Vector3(.075f, .05f, .075f), detail: 3);
    }

    /// <summary>Creates an ice lolly in two colours.</summary>
    /// <param name="bottomColour">Colour of the lower part.</param>
    public static Model CreateLolly(Colour topColour, Colour bottomColour, int bites)
    {
        var block = Sdf.Box(.72f, 1.15f, .3f, cornerRadius: .28f);
        var roundedEnd = Sdf.Capsule(new(0, -.6f, 0), new(0, .9f, 0), radius: .72f, endRadius: .72f).Scaled(1, 1, .42f);
        var shape = block.UnionWith(.1f, roundedEnd).At(0, 1.9f, 0)
            .SubtractedBy(.1f, CreateGroove(x: -.26f))
            .SubtractedBy(.1f, CreateGroove(x: .26f));
        PaintRegion lowerPart = new(Sdf.HalfSpace(Vector3.UnitY, height: 1.75f), bottomColour.WithGloss(.8f));
        FoodPart ice = new(shape, topColour.WithGloss(.8f), topColour.Mix(Palette.Milk, .3f).WithGloss(.5f), [lowerPart]);
        var eaten = Bites.FromEnd(bites, direction: -Vector3.UnitY, start: -3.2f, length: .5f, halfWidth: .9f);
        return FoodModel.Create([ice], eaten, DrawStick);

        static Shape CreateGroove(float x) => Sdf.Capsule(new(x, 1.3f, -.42f), new(x, 2.5f, -.42f), radius: .12f, endRadius: .12f);

        static void DrawStick(MeshBuilder mesh) =>
            mesh.SetPaint(Crockery.WoodColour.WithGloss(.3f)).AddBox(0, .45f, 0, new(.3f, .9f, .14f), edgeRadius: .06f);
    }

    /// <summary>Draws an ice cream sundae in a glass: four scoops with chocolate sauce, a cherry and a wafer.</summary>
    public static void DrawSundae(MeshBuilder mesh, Colour firstColour, Colour secondColour)
    {
        mesh.SetPaint(Palette.Sky.Mix(Palette.Milk, .5f)).AddRevolved(segments: 30, edgeRadius: .05f,
            new(0, 0), new(.6f, 0), new(.55f, .1f), new(.12f, .24f), new(.12f, .6f),
            new(.8f, 1.15f), new(.95f, 1.7f), new(.86f, 1.7f), new(.7f, 1.3f), new(0, 1.2f));
        AddBall(firstColour, new(-.38f, 1.75f, -.15f));
        AddBall(secondColour, new(.4f, 1.72f, -.1f));
        AddBall(Palette.Milk, new(0, 1.8f, .36f));
        AddBall(Palette.Blossom, new(0, 2.3f, 0));
        DrawSauce(mesh);
        mesh.SetPaint(Palette.Poppy).AddSphere(new(0, 2.92f, 0), radius: .17f, detail: 4);
        using (mesh.PushTransform(new Vector3(.55f, 2.1f, .2f), roll: -24))
            mesh.SetPaint(waffle.WithGloss(.2f)).AddBox(new(.16f, 1.5f, .16f), edgeRadius: .04f, steps: 1);

        void AddBall(Colour colour, Vector3 position) => mesh.SetPaint(colour.WithGloss(.45f)).AddSphere(position, radius: .46f, detail: 6);
    }

    static void DrawSauce(MeshBuilder mesh)
    {
        mesh.SetPaint(Cakes.Chocolate)
            .AddRevolved(new(0, 2.42f, 0), segments: 20, edgeRadius: .04f, new(.42f, -.02f), new(.36f, .18f), new(0, .38f));
        foreach (float angle in stackalloc[] { -90f, -20, 60, 190 })
        {
            var direction = Angle.Direction(angle);
            mesh.AddTube(radius: .09f, segments: 7, (direction * .36f).AtHeight(2.52f), (direction * .46f).AtHeight(2.22f));
        }
    }
}
