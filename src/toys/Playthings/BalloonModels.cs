namespace Toybox.Toys.Playthings;

/// <summary>Models of balloons on strings, and of a dog made from a balloon.</summary>
static class BalloonModels
{
    /// <summary>Creates a balloon on a string. The origin is the lower end of the string, by which a figure can hold it.</summary>
    /// <param name="drawBalloon">Draws the balloon without its string. The origin is at the knot.</param>
    public static Toy CreateBalloon(string name, Colour colour, Action<MeshBuilder> drawBalloon)
    {
        const float StringLength = 1.25f;
        const float Radius = .62f;
        var model = new RiggedModel { UnitSize = 1 };
        model.AddPart(Joint.Root, Model.Create(mesh => DrawString(mesh, StringLength)));
        model.AddBone(Joint.Body, Joint.Root, new(0, StringLength, 0));
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            DrawKnot(mesh, segments: 12);
            drawBalloon(mesh);
        }), colour);
        return new()
        {
            Name = name,
            RiggedModel = model,
            Controller = ObjectControllers.Balloon,
            CollisionShapes = [CollisionShape.Sphere(Radius, new(0, StringLength + Radius, 0))],
        };
    }

    static void DrawString(MeshBuilder mesh, float length) => mesh.SetPaint(Palette.Milk)
        .AddTube(radius: .014f, segments: 5, default, new(.05f, length * .4f, 0), new(-.03f, length * .75f, 0), new(0, length, 0));

    static void DrawKnot(MeshBuilder mesh, int segments) =>
        mesh.AddRevolved(segments, edgeRadius: .02f, new(0, -.07f), new(.08f, -.08f), new(.03f, .02f), new(0, .02f));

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

    /// <summary>Draws an inflated foil balloon.</summary>
    /// <param name="createOutline">Creates the outline of the balloon. The second argument is its radius, in units.</param>
    public static void DrawFoilBalloon(MeshBuilder mesh, Func<MeshBuilder, float, Outline> createOutline) =>
        mesh.AddExtruded(new(0, .62f, 0), createOutline(mesh, .68f), thickness: .42f, edgeRadius: .15f);

    public static void DrawNumber(MeshBuilder mesh, int number)
    {
        const float DigitSpacing = .78f;
        string digits = $"{number}";
        float firstX = -(digits.Length - 1) / 2f * DigitSpacing;
        foreach (var (i, digit) in digits.Index())
            mesh.DrawAt(new(firstX + i * DigitSpacing, -.02f, 0), mesh => mesh.AddGlyph(digit, height: 1.35f, thickness: .13f));
    }

    /// <summary>Draws a bunch of five round balloons. Their strings meet at the origin.</summary>
    public static void DrawBunch(MeshBuilder mesh, ReadOnlySpan<Colour> colours)
    {
        Vector3[] knots = [new(0, 2.35f, 0), new(-.62f, 1.85f, .05f), new(.64f, 1.9f, 0), new(-.22f, 1.6f, -.42f), new(.34f, 1.55f, -.35f)];
        foreach (var (i, knot) in knots.Index())
        {
            mesh.SetPaint(Palette.Milk).AddTube(radius: .012f, segments: 4, default, knot * new Vector3(.3f, .5f, .3f), knot);
            using var _ = mesh.PushTransform(knot, roll: -knot.X * 14, scale: .82f);
            mesh.Paint = colours[i % colours.Length];
            DrawKnot(mesh, segments: 10);
            DrawRoundBalloon(mesh);
        }
    }

    /// <summary>Draws a balloon animal: a dog that is twisted from a long balloon.</summary>
    public static void DrawDog(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour;
        foreach (float side in stackalloc[] { -.13f, .13f })
        {
            DrawLink(new(-.32f, .78f, side * .5f), new(-.34f, .15f, side * 1.2f));
            DrawLink(new(.45f, .75f, side * .5f), new(.47f, .15f, side * 1.2f));
        }
        DrawLink(new(-.32f, .8f, 0), new(.45f, .78f, 0));
        DrawTail();
        DrawNeck();
        foreach (float side in stackalloc[] { -.13f, .13f }) DrawEar(side);
        DrawMuzzle();

        void DrawTail() => DrawLink(new(.47f, .8f, 0), new(.85f, 1.3f, 0), thickness: .12f);

        void DrawNeck() => DrawLink(new(-.35f, .8f, 0), new(-.48f, 1.3f, 0), thickness: .14f);

        void DrawEar(float side) => DrawLink(new(-.46f, 1.3f, side * .4f), new(-.3f, 1.78f, side * 1.4f), thickness: .13f);

        void DrawMuzzle()
        {
            DrawLink(new(-.5f, 1.3f, 0), new(-1, 1.18f, 0), thickness: .15f);
            mesh.AddSphere(new(-1.08f, 1.18f, 0), radius: .05f, detail: 3);
        }

        // Draws a section of the long balloon.
        void DrawLink(Vector3 from, Vector3 to, float thickness = .16f) => mesh.AddTube(segments: 14,
            t => GetLinkRadius(t, thickness), from, Vector3.Lerp(from, to, .3f), Vector3.Lerp(from, to, .7f), to);

        // A link is thick in the middle and thin at both twists.
        static float GetLinkRadius(float t, float thickness)
        {
            const float EndRadius = .05f, FirstAngle = .25f, Arc = 2.64f, Pointedness = .45f;
            return EndRadius + (thickness - EndRadius) * MathF.Pow(MathF.Sin(FirstAngle + t * Arc), Pointedness);
        }
    }
}
