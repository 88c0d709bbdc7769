using static Toybox.Curves;

namespace Toybox.Toys.Scenery;

/// <summary>Models of road, river and path tiles, and of objects beside a road, such as signs, gates and bridges.</summary>
public static class Streets
{
    const float TileSize = Grid.TileSize;
    const float HalfTile = TileSize / 2;
    const float Thickness = .07f;

    static readonly Colour asphalt = Palette.Night.Mix(Palette.Milk, .42f);

    // Distances of the white lines from the edge of the road.
    const float LineOuterEdge = .2f;
    const float LineInnerEdge = .36f;
    const float LineInset = .28f;

    const float LineWidth = .16f;
    const float DashWidth = .18f;

    public static void DrawRoad(MeshBuilder mesh, TileShape shape)
    {
        mesh.Paint = asphalt.WithGloss(.25f);
        DrawRoadBed(mesh, shape, HalfTile - .02f, 0, Thickness);
        mesh.Paint = Palette.Milk.WithGloss(.4f);
        switch (shape)
        {
            case TileShape.Bend:
                DrawBendMarkings(mesh);
                break;
            case TileShape.Crossing:
                DrawCrossingMarkings(mesh);
                break;
            case TileShape.End:
                DrawEndMarkings(mesh);
                break;
            case TileShape.Stripes:
                DrawZebraCrossing(mesh);
                break;
            default:
                DrawSideLines(mesh, HalfTile);
                foreach (float x in stackalloc[] { -HalfTile / 2, HalfTile / 2 }) DrawRoadMarking(mesh, x, 0, width: 1, depth: DashWidth);
                break;
        }
    }

    /// <summary>Draws the corners between the lines of two roads that cross.</summary>
    static void DrawCrossingMarkings(MeshBuilder mesh)
    {
        foreach (float x in stackalloc[] { -1f, 1f })
            foreach (float z in stackalloc[] { -1f, 1f })
                DrawRoadMarking(mesh, x * (HalfTile - LineInset), z * (HalfTile - LineInset), LineWidth, LineWidth);
    }

    /// <summary>Draws the road markings of a dead end, whose lines meet in a semicircle.</summary>
    static void DrawEndMarkings(MeshBuilder mesh)
    {
        const float ArcX = -.08f;
        DrawSideLines(mesh, ArcX);
        var arc = Angle.RingSector(HalfTile - LineInnerEdge, HalfTile - LineOuterEdge, -90, 90, mesh.GetStepCount(16, min: 6));
        DrawStrip(mesh, arc, new(ArcX, 0));
        DrawRoadMarking(mesh, -HalfTile / 2, 0, width: 1, DashWidth);
    }

    static void DrawZebraCrossing(MeshBuilder mesh)
    {
        DrawSideLines(mesh, HalfTile);
        for (int i = 0; i < 5; i++) DrawRoadMarking(mesh, 0, (i - 2) * .62f, width: 2, depth: .34f);
    }

    /// <summary>Draws the road markings of a bend: lines at the inner and outer edge, and two dashes between them.</summary>
    static void DrawBendMarkings(MeshBuilder mesh)
    {
        Vector2 centre = new(-HalfTile, -HalfTile);
        DrawStrip(mesh, Angle.RingSector(LineOuterEdge, LineInnerEdge, 0, 90, mesh.GetStepCount(4, min: 2)), centre);
        DrawStrip(mesh, Angle.RingSector(TileSize - LineInnerEdge, TileSize - LineOuterEdge, 0, 90, mesh.GetStepCount(12, min: 5)), centre);
        for (int i = 0; i < 2; i++)
            DrawStrip(mesh,
                Angle.RingSector(HalfTile - .09f, HalfTile + .09f, 14 + i * 40, 36 + i * 40, mesh.GetStepCount(4, min: 2)), centre);
    }

    /// <summary>Draws a line along each side of a straight road.</summary>
    /// <param name="endX">X coordinate at which the lines end.</param>
    static void DrawSideLines(MeshBuilder mesh, float endX)
    {
        foreach (float side in stackalloc[] { -1f, 1f })
            DrawRoadMarking(mesh, (endX - HalfTile) / 2, side * (HalfTile - LineInset), endX + HalfTile, LineWidth);
    }

    public static void DrawRiver(MeshBuilder mesh, TileShape shape, Colour water)
    {
        mesh.Paint = Palette.Straw.Mix(Palette.Honey, .1f).WithGloss(.2f);
        DrawRoadBed(mesh, shape, HalfTile - .02f, 0, thickness: .1f);
        mesh.Paint = water.WithGloss(1);
        DrawRoadBed(mesh, shape, HalfTile - .45f, .03f, thickness: .1f);
        if (shape is TileShape.Straight or TileShape.Stripes) DrawRipplesAndStones(mesh, water);
    }

    static void DrawRipplesAndStones(MeshBuilder mesh, Colour water)
    {
        mesh.Paint = water.Mix(Palette.Milk, .5f).WithGloss(.8f);
        foreach (var (x, z, width) in new[] { (-1f, .7f, .9f), (.8f, .2f, .7f), (-.4f, -.5f, .8f), (1.1f, -.9f, .6f) })
            using (mesh.PushTransform(x, .13f, z)) mesh.AddSphere(default, new Vector3(width / 2, .025f, .07f), detail: 3);
        mesh.Paint = Palette.Milk.Mix(Palette.Night, .3f).WithGloss(.3f);
        foreach (var (x, z) in new[] { (-1.5f, 1.72f), (.3f, 1.78f), (1.45f, -1.75f), (-.6f, -1.74f) })
            mesh.AddSphere(new(x, .08f, z), new Vector3(.24f, .14f, .17f), detail: 4);
    }

    /// <summary>Draws a path of flat stones that lie in sand.</summary>
    public static void DrawGardenPath(MeshBuilder mesh, TileShape shape, Colour sand)
    {
        mesh.Paint = sand.WithGloss(.15f);
        DrawRoadBed(mesh, shape, halfWidth: 1.15f, 0, thickness: .05f);
        var random = new Random(3);
        for (int i = 0; i < 5; i++)
        {
            float progress = (i + .5f) / 5;
            float sideOffset = i % 2 * .6f - .3f;
            Vector2 position = GetPointOnPath(shape, progress, sideOffset);
            mesh.Paint = Palette.Milk.Mix(Palette.Night, .16f + random.NextSingle() * .12f).WithGloss(.3f);
            mesh.AddSphere(new(position.X, .05f, position.Y), new Vector3(.36f + random.NextSingle() * .08f, .07f, .3f), detail: 5);
        }
    }

    // Returns a point on a path tile.
    // progress: Position along the path, from 0 to 1.
    static Vector2 GetPointOnPath(TileShape shape, float progress, float sideOffset)
    {
        if (shape == TileShape.Bend)
        {
            var direction = Angle.Direction(progress * 90);
            return new Vector2(-HalfTile, -HalfTile) + direction * HalfTile + direction * sideOffset;
        }
        float relativeLength = shape == TileShape.End ? .8f : 1;
        return new((progress - .5f) * TileSize * relativeLength, sideOffset);
    }

    // Draws the surface of a road, river or path tile, without its markings.
    static void DrawRoadBed(MeshBuilder mesh, TileShape shape, float halfWidth, float bottom, float thickness)
    {
        using var _ = mesh.PushTransform(new Vector3(0, bottom + thickness / 2, 0), pitch: 90);
        void DrawBoard(params ReadOnlySpan<Vector2> corners) =>
            mesh.AddExtruded(Outline.RoundedClosed(radius: .01f, steps: 0, corners), thickness, edgeRadius: .02f);
        switch (shape)
        {
            case TileShape.Bend:
                Vector2[] curve =
                    Angle.RingSector(MathF.Max(HalfTile - halfWidth, .02f), HalfTile + halfWidth, 0, 90, mesh.GetStepCount(14, min: 6));
                DrawBoard([.. curve.Select(p => p - new Vector2(HalfTile))]);
                break;
            case TileShape.End:
                var roundEnd = Angle.DirectionsBetween(-90, 90, mesh.GetStepCount(12, min: 5))
                    .Select(direction => direction * halfWidth + new Vector2(HalfTile - halfWidth - .1f, 0));
                DrawBoard([new(-HalfTile, -halfWidth), .. roundEnd, new(-HalfTile, halfWidth)]);
                break;
            case TileShape.Crossing:
                DrawBoard(new(-HalfTile, -halfWidth), new(-halfWidth, -halfWidth), new(-halfWidth, -HalfTile), new(halfWidth, -HalfTile),
                    new(halfWidth, -halfWidth), new(HalfTile, -halfWidth), new(HalfTile, halfWidth), new(halfWidth, halfWidth),
                    new(halfWidth, HalfTile), new(-halfWidth, HalfTile), new(-halfWidth, halfWidth), new(-HalfTile, halfWidth));
                break;
            default:
                DrawBoard(new(-HalfTile, -halfWidth), new(HalfTile, -halfWidth), new(HalfTile, halfWidth), new(-HalfTile, halfWidth));
                break;
        }
    }

    static void DrawRoadMarking(MeshBuilder mesh, float x, float z, float width, float depth) =>
        mesh.AddBox(x, Thickness, z, new(width, .03f, depth), edgeRadius: .012f, steps: 1);

    static void DrawStrip(MeshBuilder mesh, Vector2[] shape, Vector2 position)
    {
        using (mesh.PushTransform(new Vector3(position.X, Thickness, position.Y), pitch: 90))
            mesh.AddExtruded(Outline.RoundedClosed(radius: .01f, steps: 0, shape), thickness: .03f, edgeRadius: .012f);
    }

    /// <summary>
    /// Creates a traffic light. Its lamps are the model's parts 1 to 3, from red to green, so that scenes can recolour them.
    /// </summary>
    public static Toy CreateTrafficLight()
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(DrawPost));
        Colour[] colours = [Palette.Poppy, Palette.Carrot.Mix(Palette.Honey, .4f), Palette.Lime];
        for (int i = 0; i < 3; i++)
        {
            float y = 4.38f - i * .88f;
            model.AddPart(Joint.Body, Model.Create(mesh =>
            {
                mesh.Paint = Paint.Tinted.WithGlow(1, coloured: true);
                using (mesh.PushTransform(new Vector3(0, y, -.42f), pitch: -90))
                    mesh.AddRevolved(segments: 20, Outline.SmoothOpen(new(.35f, 0), new(.3f, .1f), new(0, .16f)));
            }), colours[i]);
        }
        return new() { Name = "Traffic light", RiggedModel = model, Lamps = [(new(0, 3.5f, -1), 1.2f)] };

        static void DrawPost(MeshBuilder mesh)
        {
            mesh.Paint = Bodywork.DarkColour;
            mesh.AddRevolved(segments: 16, edgeRadius: .06f,
                new(0, 0), new(.45f, 0), new(.4f, .2f), new(.13f, .35f), new(.13f, 2.2f), new(0, 2.2f));
            mesh.Paint = Palette.Honey;
            mesh.AddStandingBox(0, 2, 0, new(1.15f, 3.05f, .75f), edgeRadius: .22f);
            mesh.Paint = Bodywork.DarkColour;
            mesh.AddStandingBox(0, 2.15f, -.36f, new(.9f, 2.75f, .12f), edgeRadius: .05f);
            var visor = mesh.RoundedOutline(.02f, Angle.RingSector(inner: .36f, outer: .44f, 10, 170, mesh.GetStepCount(10, min: 4)));
            foreach (float y in stackalloc[] { 2.65f, 3.52f, 4.4f })
                using (mesh.PushTransform(0, y, -.45f)) mesh.AddExtruded(visor, thickness: .45f, edgeRadius: .03f);
        }
    }

    /// <summary>Creates a barrier with a boom that can be raised, and a warning lamp.</summary>
    public static Toy CreateBarrier()
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            mesh.Paint = Palette.Milk;
            mesh.AddStandingBox(new(.7f, 1.9f, .7f), edgeRadius: .16f);
            mesh.Paint = Palette.Poppy.WithGlow(1, coloured: true);
            mesh.AddRevolved(new(0, 1.88f, 0), segments: 16, Outline.SmoothOpen(new(.24f, 0), new(.22f, .2f), new(0, .34f)));
        }));
        model.AddBone(Joint.Boom, Joint.Body, new(0, 1.45f, -.45f));
        model.AddPart(Joint.Boom, Model.Create(mesh =>
        {
            for (int i = 0; i < 6; i++)
            {
                mesh.Paint = i % 2 == 0 ? Palette.Poppy : Palette.Milk;
                mesh.AddBox(.35f + i * .72f, 0, 0, new(.73f, .3f, .2f), edgeRadius: .08f);
            }
            mesh.Paint = Bodywork.DarkColour;
            mesh.AddBox(-.45f, 0, 0, new(.75f, .6f, .3f), edgeRadius: .1f);
        }));
        return new()
        {
            Name = "Barrier",
            RiggedModel = model,
            Controller =
                WorkControllers.CreateOpenable(RideClips.Still, seconds: .9f, (pose, open) => pose.Rotate(Joint.Boom, z: 82 * open)),
        };
    }

    /// <summary>Creates a double gate in a fence section.</summary>
    public static Toy CreateGate(Colour colour)
    {
        const int PicketCount = 3;
        const float PicketSpacing = .47f, PicketRise = .1f;
        const float PostX = 1.75f;
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            mesh.Paint = colour;
            foreach (float x in stackalloc[] { -PostX, PostX })
            {
                mesh.AddRevolved(new(x, 0, 0), segments: 14, edgeRadius: .12f, new(.26f, 0), new(.26f, 1.75f), new(0, 1.85f));
                mesh.AddSphere(new(x, 1.95f, 0), radius: .24f, detail: 5);
            }
        }));
        var leaf = Model.Create(mesh =>
        {
            mesh.Paint = colour;
            foreach (float y in stackalloc[] { .45f, 1.05f }) mesh.AddBox(-.72f, y, 0, new(1.42f, .2f, .14f), edgeRadius: .06f, steps: 1);
            for (int i = 0; i < PicketCount; i++)
                mesh.AddStandingBox(-.25f - i * PicketSpacing, .12f, -.06f, new(.3f, 1.25f + PicketRise * i, .14f), edgeRadius: .06f);
        });
        model.AddLimbPair(Joint.DoorRight, Joint.Body, new(PostX - .26f, 0, 0), leaf, leftModel: leaf.Mirrored());
        return new()
        {
            Name = "Gate",
            RiggedModel = model,
            IdleClip = RideClips.Still,
            CollisionShapes =
            [
                CollisionShape.Capsule(radius: .3f, height: 2.1f, new(-PostX, 1.05f, 0)),
                CollisionShape.Capsule(radius: .3f, height: 2.1f, new(PostX, 1.05f, 0)),
            ],
        };
    }

    /// <summary>Draws a road sign: a post with a plate.</summary>
    public static void DrawSign(MeshBuilder mesh, Action<MeshBuilder> drawPlate)
    {
        mesh.Paint = Palette.Milk;
        mesh.AddRevolved(segments: 14, edgeRadius: .05f,
            new(0, 0), new(.32f, 0), new(.26f, .16f), new(.1f, .25f), new(.1f, 2.6f), new(0, 2.6f));
        using (mesh.PushTransform(0, 2.9f, -.16f)) drawPlate(mesh);
    }

    /// <summary>Draws an octagonal stop sign with a hand.</summary>
    public static void DrawStopPlate(MeshBuilder mesh)
    {
        Vector2[] CreateOctagon(float radius) => [.. Angle.Directions(8, startAngle: 22.5f).Select(direction => direction * radius)];
        mesh.Paint = Palette.Milk;
        mesh.AddExtruded(mesh.RoundedOutline(.08f, CreateOctagon(.95f)), thickness: .14f, edgeRadius: .05f);
        mesh.Paint = Palette.Poppy;
        mesh.AddExtruded(mesh.RoundedOutline(.07f, CreateOctagon(.84f)), thickness: .2f, edgeRadius: .05f);
        mesh.Paint = Palette.Milk;
        using var _ = mesh.PushTransform(0, -.05f, -.12f);
        mesh.AddExtruded(mesh.RoundedOutline(.12f, new(-.26f, -.4f), new(.24f, -.4f), new(.32f, .1f), new(-.3f, .1f)), thickness: .1f,
            edgeRadius: .04f);
        for (int i = 0; i < 4; i++)
            mesh.AddTube(radius: .075f, segments: 6,
                new(-.23f + i * .155f, 0, 0), new(-.25f + i * .165f, .42f - MathF.Abs(i - 1.4f) * .08f, 0));
        mesh.AddTube(radius: .08f, segments: 6, new(.24f, -.15f, 0), new(.46f, .08f, 0));
    }

    public static void DrawArrowPlate(MeshBuilder mesh, Colour colour, float angle)
    {
        mesh.Paint = colour;
        mesh.AddExtruded(Outline.Circle(default, radius: .95f, mesh.GetStepCount(28, min: 12)), thickness: .16f, edgeRadius: .06f);
        mesh.Paint = Palette.Milk;
        using (mesh.PushTransform(new Vector3(0, 0, -.1f), roll: angle))
            mesh.AddExtruded(
                mesh.RoundedOutline(.07f,
                    new(-.6f, -.15f), new(0, -.15f), new(0, -.45f), new(.62f, 0), new(0, .45f), new(0, .15f), new(-.6f, .15f)),
                thickness: .1f, edgeRadius: .04f);
    }

    /// <summary>Draws a signpost with arrow-shaped boards that point to alternating sides.</summary>
    public static void DrawSignpost(MeshBuilder mesh, ReadOnlySpan<Colour> boards)
    {
        mesh.Paint = Palette.Cocoa.WithGloss(.4f);
        mesh.AddRevolved(segments: 14, edgeRadius: .08f, new(.2f, 0), new(.17f, 3.6f), new(0, 3.7f));
        for (int i = 0; i < boards.Length; i++)
            using (mesh.PushTransform(new Vector3(0, 3.1f - i * .8f, -.2f), yaw: i % 2 * 180 + 8 - i * 5))
            {
                mesh.Paint = boards[i];
                using (mesh.PushTransform(0, 0, i % 2 == 0 ? 0 : -.4f))
                    mesh.AddExtruded(
                        mesh.RoundedOutline(.1f, new(-.5f, -.3f), new(1.3f, -.3f), new(1.75f, 0), new(1.3f, .3f), new(-.5f, .3f)),
                        thickness: .18f, edgeRadius: .07f);
            }
    }

    /// <summary>Draws an arched stone bridge along the x axis, with a walkway on top and a round opening below.</summary>
    public static void DrawBridge(MeshBuilder mesh, Colour stone, float length = 9, float depth = 3.4f)
    {
        const float Rise = 2.1f;
        const float OpeningRadius = 1.55f;
        float halfLength = length / 2;
        int parts = mesh.GetStepCount(20, min: 10);
        Vector2[] surface = [.. Enumerable.Range(0, parts + 1).Select(GetSurfacePoint)];
        DrawBody();
        foreach (float side in stackalloc[] { -1f, 1f })
            using (mesh.PushTransform(0, 0, side * (depth - .35f) / 2))
            {
                mesh.Paint = stone.Mix(Palette.Milk, .3f).WithGloss(.3f);
                mesh.AddExtruded(CreateStrip(above: .62f, cornerRadius: .04f), thickness: .42f, edgeRadius: .12f);
                DrawArchStones();
            }
        mesh.Paint = Palette.Straw.Mix(Palette.Cocoa, .1f).WithGloss(.2f);
        mesh.AddExtruded(CreateStrip(above: .05f, cornerRadius: .02f), thickness: depth - 1, edgeRadius: .03f);

        // Returns a point on the walkway, from the right end to the left end.
        Vector2 GetSurfacePoint(int i)
        {
            float x = halfLength - length * i / parts;
            return new(x, Rise * (.5f + .5f * MathF.Cos(x / halfLength * MathF.PI)) + .12f);
        }

        // Creates the side view of a strip that follows the walkway, up to the given height above it.
        Outline CreateStrip(float above, float cornerRadius)
        {
            var upperEdge = surface.Select(point => point + new Vector2(0, above));
            var lowerEdge = surface.Reverse().Select(point => point - new Vector2(0, .1f));
            return mesh.RoundedOutline(cornerRadius, [.. upperEdge, .. lowerEdge]);
        }

        void DrawBody()
        {
            var opening = Angle.DirectionsBetween(180, 0, mesh.GetStepCount(12, min: 6))
                .Select(direction => direction * new Vector2(OpeningRadius));
            var body = mesh.RoundedOutline(.02f, [new(-halfLength, 0), .. opening, new(halfLength, 0), .. surface]);
            mesh.Paint = stone.WithGloss(.3f);
            mesh.AddExtruded(body, thickness: depth - .5f, edgeRadius: .05f);
        }

        void DrawArchStones()
        {
            int stoneCount = mesh.Level == DetailLevel.Far ? 3 : 9;
            for (int i = 0; i < stoneCount; i++)
            {
                float from = 180f * i / stoneCount;
                float to = 180f * (i + 1) / stoneCount;
                var wedge = Angle.RingSector(OpeningRadius, OpeningRadius + .42f, from, to, mesh.GetStepCount(3));
                mesh.Paint = stone.Mix(i % 2 == 0 ? Palette.Milk : Palette.Night, .14f).WithGloss(.3f);
                mesh.AddExtruded(Outline.RoundedClosed(radius: .05f, steps: 1, wedge), thickness: .5f, edgeRadius: .07f);
            }
        }
    }

    /// <summary>Draws a rope bridge along the x axis, which sags between two posts at each end.</summary>
    public static void DrawRopeBridge(MeshBuilder mesh, float length = 9)
    {
        const float Width = 1.9f, RailHeight = 1.25f;
        const int RopeSegments = 8;
        float halfLength = length / 2;
        DrawPlanks();
        foreach (float side in stackalloc[] { -1f, 1f }) DrawRopesAndPosts(z: side * Width / 2);

        // Returns the height of the sagging walkway.
        float GetHeight(float x) => 1.2f - .75f * (1 - x * x / halfLength / halfLength);

        void DrawPlanks()
        {
            int plankCount = (int)(length / .5f);
            for (int i = 0; i < plankCount; i++)
            {
                float x = (i + .5f - plankCount / 2f) * length / plankCount;
                float slope = float.RadiansToDegrees(1.5f * x / halfLength / halfLength);
                mesh.Paint = Palette.Cocoa.Mix(Palette.Carrot, .2f + i % 3 * .1f).WithGloss(.35f);
                using (mesh.PushTransform(new Vector3(x, GetHeight(x), 0), roll: slope))
                    mesh.AddBox(new(length / plankCount - .07f, .14f, Width), edgeRadius: .05f, steps: 1);
            }
        }

        void DrawRopesAndPosts(float z)
        {
            mesh.Paint = Palette.Straw.WithGloss(.1f);
            mesh.AddTube(radius: .07f, segments: 6, [.. Enumerable.Range(0, RopeSegments + 1).Select(i => GetRopePoint(i, z, RailHeight))]);
            if (mesh.Level != DetailLevel.Far)
                for (int i = 1; i < RopeSegments; i++)
                    mesh.AddTube(radius: .035f, segments: 4, GetRopePoint(i, z, above: 0), GetRopePoint(i, z, RailHeight));
            mesh.Paint = Palette.Cocoa;
            foreach (float x in stackalloc[] { -halfLength, halfLength })
                mesh.AddRevolved(new(x, 0, z), segments: 14, edgeRadius: .1f, new(.22f, 0), new(.2f, 2.8f), new(0, 2.9f));
        }

        Vector3 GetRopePoint(int i, float z, float above)
        {
            float x = halfLength * (i / 4f - 1);
            return new(x, GetHeight(x) + above, z);
        }
    }
}
