namespace Mobbi.FireRescue;

/// <summary>Models of the training tower, in world units.</summary>
static class TowerModels
{
    static readonly Colour orange = new(0xF5842A);
    static readonly Colour white = new(0xFFF6E8);
    static readonly Colour steel = new(0xB9C3CF);
    static readonly Paint orangeLacquer = orange.WithGloss(.6f);

    // Z position of the back edge of each platform of the training tower, in units.
    const float PlatformBack = 1.2f;
    const float RailingZ = PlatformBack - .1f;

    const float DeckThickness = .14f;

    /// <summary>Creates the model of a platform of the training tower, with a wooden floor, a railing and supporting poles.</summary>
    /// <param name="frontZ">Z position of the front edge.</param>
    /// <param name="height">Height of the platform above the ground.</param>
    public static Model CreatePlatform(float width, float frontZ, float height) => Model.Create(mesh =>
    {
        DrawDeck(mesh, width, frontZ);
        int columns = Math.Max(2, (int)MathF.Round(width / 2.3f) + 1);
        for (int column = 0; column < columns; column++)
        {
            float x = GetColumnX(column);
            DrawPole(mesh, x, frontZ + .1f, height);
            DrawPole(mesh, x, RailingZ, height);
            if (column == 0) continue;
            float previousX = GetColumnX(column - 1);
            // The diagonal braces alternate in direction.
            if (column % 2 == 0) DrawBrace(mesh, upperX: x, lowerX: previousX, height);
            else DrawBrace(mesh, upperX: previousX, lowerX: x, height);
        }
        DrawRailing(mesh, width);

        float GetColumnX(int column) => (width - .1f) * (column / (columns - 1f) - .5f);
    });

    static void DrawDeck(MeshBuilder mesh, float width, float frontZ)
    {
        const float PlankWidth = .36f;
        float depth = PlatformBack - frontZ;
        int plankCount = (int)MathF.Round(depth / PlankWidth);
        for (int i = 0; i < plankCount; i++)
        {
            Vector3 size = new(width, DeckThickness, depth / plankCount - .02f);
            mesh.SetPaint(white.Mix(Palette.Straw, .12f + i % 2 * .16f).WithGloss(.25f));
            mesh.AddBox(0, -DeckThickness / 2, frontZ + (i + .5f) * depth / plankCount, size, edgeRadius: .03f);
        }
        mesh.SetPaint(orangeLacquer).AddBox(0, -DeckThickness - .05f, frontZ + .05f, new(width + .1f, .22f, .14f), edgeRadius: .05f);
    }

    // Adds a pole below a platform of the training tower, with a steel foot.
    static void DrawPole(MeshBuilder mesh, float x, float z, float height)
    {
        Vector3 foot = new(x, -height, z);
        mesh.SetPaint(orangeLacquer).AddTube(radius: .1f, segments: 10, new(x, -DeckThickness, z), foot);
        mesh.SetPaint(steel.WithGloss(.9f))
            .AddRevolved(foot, segments: 14, edgeRadius: .02f, new(0, 0), new(.16f, 0), new(.16f, .05f), new(0, .05f));
    }

    static void DrawBrace(MeshBuilder mesh, float upperX, float lowerX, float height)
    {
        mesh.SetPaint(white)
            .AddTube(radius: .04f, segments: 8, new(upperX, -DeckThickness - .1f, RailingZ), new(lowerX, -height + .1f, RailingZ));
    }

    static void DrawRailing(MeshBuilder mesh, float width)
    {
        float endX = width / 2 - .05f;
        mesh.SetPaint(white);
        foreach (float y in (float[])[.55f, 1.05f])
            mesh.AddTube(radius: .05f, segments: 8, new(-endX, y, RailingZ), new(endX, y, RailingZ));
        mesh.SetPaint(orangeLacquer);
        mesh.ForBothSides(endX, x => mesh.AddTube(radius: .065f, segments: 8, new(x, 0, RailingZ), new(x, 1.12f, RailingZ)));
    }

    /// <summary>Creates the model of a ladder whose rungs end at the upper floor. Its side rails extend above the floor.</summary>
    public static Model Ladder(float height) => Model.Create(mesh =>
    {
        const float HalfWidth = .38f;
        const float RailExtension = .95f;
        const float RungSpacing = .34f;
        // Without this, rounding could omit the rung at the upper floor.
        const float HeightTolerance = .05f;
        mesh.SetPaint(Palette.Poppy.WithGloss(.6f));
        mesh.ForBothSides(HalfWidth, x => mesh.AddTube(radius: .08f, segments: 10, new(x, .02f, 0), new(x, height + RailExtension, 0)));
        mesh.SetPaint(white);
        for (float y = RungSpacing; y < height + HeightTolerance; y += RungSpacing)
            mesh.AddTube(radius: .055f, segments: 8, new(-HalfWidth, y, 0), new(HalfWidth, y, 0));
    });

    /// <summary>Creates the model of the training tower's slide along a path, with a rim on both sides.</summary>
    /// <param name="line">Points on the path, from top to bottom.</param>
    public static Model Slide(IReadOnlyList<Vector3> line) => Model.Create(mesh =>
    {
        const float HalfWidth = .62f;
        const float WallThickness = .05f;
        const float RimHeight = .3f;
        mesh.SetPaint(Palette.Honey.WithGloss(.8f));
        AddTrough(mesh, line, HalfWidth, bottom: -.06f, isInside: true);
        mesh.SetPaint(Palette.Honey.Mix(Palette.Carrot, .4f).WithGloss(.6f));
        AddTrough(mesh, line, HalfWidth + WallThickness, bottom: -.12f, isInside: false);
        mesh.SetPaint(Palette.Poppy.WithGloss(.7f));
        foreach (float side in (float[])[-1, 1])
        {
            // The rim covers the upper edges of the inner and the outer surface.
            float distance = side * (HalfWidth + .02f);
            var rim = line.Select((position, i) => position.Add(y: RimHeight) + GetSideways(GetDirection(line, i)) * distance);
            mesh.AddTube(radius: .095f, segments: 8, [.. rim]);
        }
    });

    // Adds a surface of the slide's trough along a path, with half an ellipse of vertices at each point. The height of the bottom is
    // relative to the path.
    static void AddTrough(MeshBuilder mesh, IReadOnlyList<Vector3> line, float halfWidth, float bottom, bool isInside)
    {
        const float Depth = .34f;
        uint[] previousRow = [];
        for (int i = 0; i < line.Count; i++)
        {
            var centre = line[i];
            var forward = GetDirection(line, i);
            var side = GetSideways(forward);
            var up = Vector3.Cross(forward, side);
            uint[] row = [.. Angle.DirectionsBetween(180, 360, steps: 10).Select(AddVertex)];
            if (i > 0) AddQuads(mesh, previousRow, row);
            previousRow = row;

            uint AddVertex(Vector2 direction)
            {
                var position = centre + side * direction.X * halfWidth + up * ((direction.Y + 1) * Depth + bottom);
                var outward = side * direction.X + up * direction.Y * .9f;
                return mesh.AddVertex(position, isInside ? -outward : outward);
            }
        }
    }

    static void AddQuads(MeshBuilder mesh, uint[] previousRow, uint[] row)
    {
        for (int i = 1; i < row.Length; i++) mesh.AddQuad(previousRow[i - 1], previousRow[i], row[i], row[i - 1]);
    }

    static Vector3 GetDirection(IReadOnlyList<Vector3> line, int index) =>
        (line[Math.Min(index + 1, line.Count - 1)] - line[Math.Max(index - 1, 0)]).Normalized();

    static Vector3 GetSideways(Vector3 direction) => Vector3.Cross(Vector3.UnitY, direction).Normalized();

    /// <summary>Model of an arrow that points down at the volunteer.</summary>
    public static readonly Model GoalArrow = Model.Create(static mesh =>
    {
        var arrow = mesh.RoundedOutline(.09f,
            new(0, 0), new(.62f, .62f), new(.26f, .62f), new(.26f, 1.15f), new(-.26f, 1.15f), new(-.26f, .62f), new(-.62f, .62f));
        mesh.SetPaint(Palette.Honey.WithGloss(.9f)).AddExtruded(arrow, thickness: .3f, edgeRadius: .09f);
    });

    public static readonly Model Siren = Model.Create(static mesh =>
    {
        mesh.SetPaint(orangeLacquer).AddTube(radius: .12f, segments: 10, new(0, -2.7f, 0), new(0, .05f, 0));
        mesh.SetPaint(steel.WithGloss(.8f)).AddCylinder(radius: .5f, height: .18f, edgeRadius: .05f);
        mesh.SetPaint(new Colour(0xFF5A48).Unlit())
            .AddRevolved(segments: 26, edgeRadius: .2f, new(0, .18f), new(.36f, .18f), new(.36f, .62f), new(0, .82f));
    });

    /// <summary>Model of a soft mat at the end of the slide.</summary>
    public static readonly Model SlideMat = Model.Create(static mesh =>
    {
        const float Width = 3.3f;
        const float Depth = 1.1f;
        mesh.SetPaint(Palette.Ocean.Mix(Palette.Sky, .3f).WithGloss(.3f)).AddStandingBox(new(Width, .05f, Depth), edgeRadius: .02f);
        using var _ = mesh.PushTransform(new Vector3(0, .055f, 0), pitch: 90);
        mesh.SetPaint(white);
        mesh.ForBothSides(Width / 2 - .3f, x =>
        {
            var stripe = Symbols.CreateRectangle(mesh, width: .12f, Depth - .2f, cornerRadius: .04f, -Depth / 2 + .1f);
            using (mesh.PushTransform(x, 0, 0)) mesh.AddExtruded(stripe, thickness: .02f, edgeRadius: .005f);
        });
        mesh.SetPaint(Palette.Honey).AddExtruded(Symbols.CreateStar(mesh, radius: .46f), thickness: .02f, edgeRadius: .005f);
    });

    /// <summary>Model of a puddle that reflects the sky.</summary>
    public static readonly Model Puddle = Model.Create(static mesh =>
    {
        using var _ = mesh.PushTransform(new Vector3(0, .012f, 0), pitch: 90);
        mesh.SetPaint(new Colour(0xA9C6F6).WithGloss(1))
            .AddExtruded(CreatePuddleOutline(width: 1, depth: .46f), thickness: .02f, edgeRadius: .01f);
        using var highlight = mesh.PushTransform(-.3f, .16f, -.012f);
        mesh.SetPaint(Palette.Milk.WithGloss(1))
            .AddExtruded(CreatePuddleOutline(width: .3f, depth: .07f), thickness: .02f, edgeRadius: .01f);
    });

    /// <summary>Model of a coiled fire hose with a nozzle.</summary>
    public static readonly Model Hose = Model.Create(static mesh =>
    {
        const float Thickness = .11f;
        const float Turns = 3.5f;
        const int Steps = 56;
        const float NozzleY = .16f;
        var coil = Enumerable.Range(0, Steps + 1).Select(static i =>
        {
            var position = Angle.Direction(i * Turns * 360 / Steps) * (.15f + i * .85f / Steps);
            return new Vector3(position.X, Thickness, position.Y);
        });
        mesh.SetPaint(Palette.Honey.Mix(Palette.Milk, .25f).WithGloss(.4f));
        mesh.AddTube(Thickness, segments: 8, [.. coil, new(-1.1f, Thickness, -.75f), new(-.4f, Thickness, -1), new(.9f, Thickness, -.95f)]);
        mesh.SetPaint(Palette.Poppy.WithGloss(.7f))
            .AddTube(radius: .16f, segments: 12, new(.9f, NozzleY, -.95f), new(1.5f, NozzleY, -.85f));
        mesh.SetPaint(steel.WithGloss(.9f)).AddTube(radius: .12f, segments: 12, new(1.5f, NozzleY, -.85f), new(1.75f, NozzleY, -.81f));
    });

    /// <summary>Model of a crate on which a pizza lies.</summary>
    public static readonly Model Crate = Model.Create(static mesh =>
    {
        mesh.SetPaint(new Colour(0x57B3A6).WithGloss(.5f)).AddStandingBox(new(.78f, .4f, .6f), edgeRadius: .06f);
        mesh.SetPaint(white).AddBox(0, .2f, -.31f, new(.5f, .14f, .04f), edgeRadius: .02f);
    });

    static Outline CreatePuddleOutline(float width, float depth)
    {
        var points = Angle.Directions(32)
            .Select((direction, i) => direction * new Vector2(width, depth) * (1 + .1f * MathF.Sin(i * MathF.Tau / 32 * 3 + 1)));
        return Outline.SmoothClosed([.. points]);
    }
}
