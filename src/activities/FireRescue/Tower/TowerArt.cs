namespace Mobbi.FireRescue;

/// <summary>Models of the training tower, in world units.</summary>
static class TowerArt
{
    static readonly Colour orange = new(0xF5842A);
    static readonly Colour white = new(0xFFF6E8);
    static readonly Colour steel = new(0xB9C3CF);

    /// <summary>Creates the model of a wooden platform with a railing and supporting poles.</summary>
    /// <param name="edge">Z position of the front edge.</param>
    /// <param name="foot">Height of the platform above the ground.</param>
    public static Model CreatePlanks(float width, float edge, float foot) => Model.Create(mesh =>
    {
        const float Back = 1.2f;
        const float Thickness = .14f;
        const float Each = .36f;
        float depth = Back - edge;
        int count = (int)MathF.Round(depth / Each);
        for (int i = 0; i < count; i++)
        {
            mesh.SetPaint(white.Mix(Palette.Straw, .12f + i % 2 * .16f).WithGloss(.25f));
            mesh.AddBox(0, -Thickness / 2, edge + (i + .5f) * depth / count, new(width, Thickness, depth / count - .02f), .03f);
        }
        mesh.SetPaint(orange.WithGloss(.6f)).AddBox(0, -Thickness - .05f, edge + .05f, new(width + .1f, .22f, .14f), .05f);
        int poles = Math.Max(2, (int)MathF.Round(width / 2.3f) + 1);
        for (int i = 0; i < poles; i++)
        {
            float x = (width - .1f) * (i / (poles - 1f) - .5f);
            foreach (float z in (float[])[edge + .1f, Back - .1f])
            {
                mesh.SetPaint(orange.WithGloss(.6f)).AddTube(.1f, 10, new(x, -Thickness, z), new(x, -foot, z));
                mesh.SetPaint(steel.WithGloss(.9f))
                    .AddRevolved(new(x, -foot, z), 14, .02f, new(0, 0), new(.16f, 0), new(.16f, .05f), new(0, .05f));
            }
            if (i == 0) continue;
            // Diagonal braces at the back, in alternating directions.
            float previousX = (width - .1f) * ((i - 1) / (poles - 1f) - .5f);
            float upperX = i % 2 == 0 ? x : previousX;
            float lowerX = i % 2 == 0 ? previousX : x;
            mesh.SetPaint(white).AddTube(.04f, 8, new(upperX, -Thickness - .1f, Back - .1f), new(lowerX, -foot + .1f, Back - .1f));
        }
        // Railing at the back.
        mesh.SetPaint(white);
        foreach (float y in (float[])[.55f, 1.05f])
            mesh.AddTube(.05f, 8, new(-width / 2 + .05f, y, Back - .1f), new(width / 2 - .05f, y, Back - .1f));
        mesh.SetPaint(orange.WithGloss(.6f));
        mesh.ForBothSides(width / 2 - .05f, x => mesh.AddTube(.065f, 8, new(x, 0, Back - .1f), new(x, 1.12f, Back - .1f)));
    });

    /// <summary>Creates the model of a ladder whose rungs end at the upper floor. Its side rails extend above the floor.</summary>
    public static Model Ladder(float height) => Model.Create(mesh =>
    {
        const float Half = .38f;
        const float Above = .95f;
        const float RungSpacing = .34f;
        mesh.SetPaint(Palette.Poppy.WithGloss(.6f));
        mesh.ForBothSides(Half, x => mesh.AddTube(.08f, 10, new(x, .02f, 0), new(x, height + Above, 0)));
        mesh.SetPaint(white);
        for (float y = RungSpacing; y < height + .05f; y += RungSpacing) mesh.AddTube(.055f, 8, new(-Half, y, 0), new(Half, y, 0));
    });

    /// <summary>Creates the model of a slide along a path, with a rim on both sides.</summary>
    /// <param name="line">Points on the path, from top to bottom.</param>
    public static Model Slide(IReadOnlyList<Vector3> line) => Model.Create(mesh =>
    {
        const float Half = .62f;
        mesh.Paint = Palette.Honey.WithGloss(.8f);
        AddTrough(Half, -.06f, inside: true);
        mesh.Paint = Palette.Honey.Mix(Palette.Carrot, .4f).WithGloss(.6f);
        AddTrough(Half + .05f, -.12f, inside: false);
        mesh.SetPaint(Palette.Poppy.WithGloss(.7f));
        foreach (float side in (float[])[-1, 1])
        {
            var rim = line.Select((position, i) => position.Add(y: .3f) + SidewaysAt(DirectionAt(i)) * side * (Half + .02f));
            mesh.AddTube(.095f, 8, [.. rim]);
        }

        Vector3 DirectionAt(int i) => (line[Math.Min(i + 1, line.Count - 1)] - line[Math.Max(i - 1, 0)]).Normalized();

        static Vector3 SidewaysAt(Vector3 direction) => Vector3.Cross(Vector3.UnitY, direction).Normalized();

        // Adds a half-pipe along the path, with a half circle of vertices at each point.
        void AddTrough(float halfWidth, float offset, bool inside)
        {
            uint[] previousRow = [];
            for (int i = 0; i < line.Count; i++)
            {
                Vector3 forward = DirectionAt(i);
                Vector3 side = SidewaysAt(forward);
                Vector3 up = Vector3.Cross(forward, side);
                uint[] row = [.. Angle.DirectionsBetween(180, 360, 10).Select(direction => AddVertex(line[i], side, up, direction))];
                for (int k = 1; k < row.Length && i > 0; k++) mesh.AddQuad(previousRow[k - 1], previousRow[k], row[k], row[k - 1]);
                previousRow = row;
            }

            uint AddVertex(Vector3 centre, Vector3 side, Vector3 up, Vector2 direction)
            {
                var position = centre + side * direction.X * halfWidth + up * ((direction.Y + 1) * .34f + offset);
                var outward = side * direction.X + up * direction.Y * .9f;
                return mesh.AddVertex(position, inside ? -outward : outward);
            }
        }
    });

    /// <summary>Model of an arrow that points down at the volunteer.</summary>
    public static readonly Model Goal = Model.Create(static mesh =>
    {
        Vector2[] arrow = [new(0, 0), new(.62f, .62f), new(.26f, .62f), new(.26f, 1.15f), new(-.26f, 1.15f), new(-.26f, .62f),
            new(-.62f, .62f)];
        mesh.SetPaint(Palette.Honey.WithGloss(.9f)).AddExtruded(mesh.RoundedOutline(.09f, arrow), .3f, .09f);
    });

    public static readonly Model Siren = Model.Create(static mesh =>
    {
        mesh.SetPaint(orange.WithGloss(.6f)).AddTube(.12f, 10, new(0, -2.7f, 0), new(0, .05f, 0));
        mesh.SetPaint(steel.WithGloss(.8f)).AddFlatDisc(.5f, .18f, edge: .05f);
        mesh.SetPaint(new Colour(0xFF5A48).Unlit()).AddRevolved(26, .2f, new(0, .18f), new(.36f, .18f), new(.36f, .62f), new(0, .82f));
    });

    /// <summary>Model of a soft mat at the end of the slide.</summary>
    public static readonly Model Mat = Model.Create(static mesh =>
    {
        const float Width = 3.3f, Depth = 1.1f;
        mesh.SetPaint(Palette.Ocean.Mix(Palette.Sky, .3f).WithGloss(.3f)).AddStandingBox(new(Width, .05f, Depth), .02f);
        using var _ = mesh.PushTransform(new Vector3(0, .055f, 0), pitch: 90);
        mesh.SetPaint(white);
        mesh.ForBothSides(Width / 2 - .3f, x => { using (mesh.PushTransform(x, 0, 0))
            mesh.AddExtruded(Symbols.CreateBox(mesh, .12f, Depth - .2f, round: .04f, -Depth / 2 + .1f), .02f, .005f); });
        mesh.SetPaint(Palette.Honey).AddExtruded(Symbols.CreateStar(mesh, .46f), .02f, .005f);
    });

    /// <summary>Model of a puddle that reflects the sky.</summary>
    public static readonly Model Puddle = Model.Create(static mesh =>
    {
        using var _ = mesh.PushTransform(new Vector3(0, .012f, 0), pitch: 90);
        mesh.SetPaint(new Colour(0xA9C6F6).WithGloss(1)).AddExtruded(Shore(1, .46f), .02f, .01f);
        using var glint = mesh.PushTransform(-.3f, .16f, -.012f);
        mesh.SetPaint(Palette.Milk.WithGloss(1)).AddExtruded(Shore(.3f, .07f), .02f, .01f);

        static Outline Shore(float width, float depth) => Outline.SmoothClosed([.. Angle.Directions(32).Select((direction, i) =>
            direction * new Vector2(width, depth) * (1 + .1f * MathF.Sin(i * MathF.Tau / 32 * 3 + 1)))]);
    });

    /// <summary>Model of a coiled fire hose with a nozzle.</summary>
    public static readonly Model Hose = Model.Create(static mesh =>
    {
        const float Thickness = .11f, Turns = 3.5f;
        const int Steps = 56;
        mesh.SetPaint(Palette.Honey.Mix(Palette.Milk, .25f).WithGloss(.4f)).AddTube(Thickness, 8,
        [
            .. Enumerable.Range(0, Steps + 1)
                .Select(static i => new Vector3(Angle.Direction(i * Turns * 360 / Steps) * (.15f + i * .85f / Steps), 0))
                .Select(static position => new Vector3(position.X, Thickness, position.Y)),
            new(-1.1f, Thickness, -.75f), new(-.4f, Thickness, -1), new(.9f, Thickness, -.95f),
        ]);
        mesh.SetPaint(Palette.Poppy.WithGloss(.7f)).AddTube(.16f, 12, new(.9f, .16f, -.95f), new(1.5f, .16f, -.85f));
        mesh.SetPaint(steel.WithGloss(.9f)).AddTube(.12f, 12, new(1.5f, .16f, -.85f), new(1.75f, .16f, -.81f));
    });

    /// <summary>Model of a crate on which a pizza lies.</summary>
    public static readonly Model Crate = Model.Create(static mesh =>
    {
        mesh.SetPaint(new Colour(0x57B3A6).WithGloss(.5f)).AddStandingBox(new(.78f, .4f, .6f), .06f);
        mesh.SetPaint(white).AddBox(0, .2f, -.31f, new(.5f, .14f, .04f), .02f);
    });
}
