namespace Toybox.Toys.Playthings;

/// <summary>Models of goals, hoops and nets for ball games.</summary>
static class Goals
{
    /// <summary>Draws a football goal, four toy units wide.</summary>
    public static void DrawGoal(MeshBuilder mesh, Colour frame)
    {
        const float HalfWidth = 2;
        const float Height = 2.4f;
        const float Depth = 1.3f;
        const float GroundY = .07f;
        DrawFrame();
        mesh.SetPaint(Palette.Milk);
        int cordCount = mesh.Level switch { DetailLevel.Near => 13, DetailLevel.Middle => 7, _ => 0 };
        DrawUprightCords();
        DrawLevelCords();

        void DrawFrame()
        {
            mesh.SetPaint(frame);
            mesh.ForBothSides(HalfWidth, x =>
            {
                mesh.AddTube(radius: .1f, segments: 9, new(x, .1f, 0), new(x, Height, 0));
                mesh.AddTube(radius: .06f, segments: 7, new(x, Height, 0), new(x, Height, Depth / 2), new(x, GroundY, Depth));
                mesh.AddTube(radius: .06f, segments: 7, new(x, GroundY, 0), new(x, GroundY, Depth));
            });
            mesh.AddTube(radius: .1f, segments: 9, new(-HalfWidth, Height, 0), new(HalfWidth, Height, 0));
            mesh.AddTube(radius: .06f, segments: 7, new(-HalfWidth, GroundY, Depth), new(HalfWidth, GroundY, Depth));
        }

        void DrawUprightCords()
        {
            for (int i = 1; i < cordCount; i++)
            {
                float x = -HalfWidth + 2 * HalfWidth * i / cordCount;
                AddCord(new(x, Height, 0), new(x, Height - .1f, Depth / 2), new(x, GroundY, Depth));
            }
        }

        // Each cord runs along the sloping back of the goal, and then forward on both sides.
        void DrawLevelCords()
        {
            for (int i = 1; i < cordCount / 2; i++)
            {
                float t = i * 2f / cordCount;
                float y = Height * (1 - t);
                float z = Depth * (.5f + .5f * t);
                AddCord(new(-HalfWidth, y, z), new(HalfWidth, y, z));
                mesh.ForBothSides(HalfWidth, x => AddCord(new(x, y, 0), new(x, y, z)));
            }
        }

        void AddCord(params Vector3[] points) => mesh.AddTube(radius: .014f, segments: 3, points);
    }

    /// <summary>Draws a basketball hoop.</summary>
    public static void DrawHoop(MeshBuilder mesh, Colour post, Colour board)
    {
        mesh.SetPaint(post).AddRevolved(new(0, 0, .5f), segments: 26, edgeRadius: .08f,
            new(0, 0), new(.75f, 0), new(.7f, .22f), new(.14f, .34f), new(.12f, 3.2f), new(0, 3.2f));
        mesh.SetPaint(board).AddStandingBox(0, 2.8f, .3f, new(2, 1.45f, .16f), edgeRadius: .07f);
        mesh.SetPaint(Palette.Milk).AddStandingBox(0, 2.9f, .24f, new(1.8f, 1.25f, .12f), edgeRadius: .05f);
        mesh.SetPaint(board).DrawAt(new(0, 3.34f, .17f), DrawTarget);
        mesh.DrawAt(new(0, 2.98f, -.32f), DrawBasket);
    }

    /// <summary>Draws the target rectangle on the backboard of a basketball hoop, centred on the origin.</summary>
    static void DrawTarget(MeshBuilder mesh)
    {
        const float HalfWidth = .38f, HalfHeight = .28f, BarThickness = .07f;
        foreach (float y in stackalloc[] { -HalfHeight, HalfHeight })
            mesh.AddBox(0, y, 0, new(.8f, BarThickness, .05f), edgeRadius: .02f, steps: 1);
        foreach (float x in stackalloc[] { -HalfWidth, HalfWidth })
            mesh.AddBox(x, 0, 0, new(BarThickness, .6f, .05f), edgeRadius: .02f, steps: 1);
    }

    /// <summary>Draws the rim and the net of a basketball hoop. The centre of the rim is at the origin.</summary>
    static void DrawBasket(MeshBuilder mesh)
    {
        const float RingRadius = .44f;
        mesh.SetPaint(Palette.Carrot).AddFlatRing(RingRadius, thickness: .05f, segments: 26);
        mesh.SetPaint(Palette.Milk);
        int cordCount = mesh.Level == DetailLevel.Near ? 12 : 6;
        float angleStep = 360f / cordCount;
        for (int i = 0; i < cordCount; i++)
        {
            // Neighbouring cords bulge towards each other and meet at half their height.
            var knot = Angle.Direction((i + .5f) * angleStep);
            AddCord(Angle.Direction(i * angleStep), knot);
            AddCord(Angle.Direction((i + 1) * angleStep), knot);
        }

        void AddCord(Vector2 end, Vector2 knot) => mesh.AddTube(radius: .016f, segments: 3,
            (end * RingRadius).AtHeight(-.01f), (knot * .33f).AtHeight(-.28f), (end * .27f).AtHeight(-.56f));
    }

    /// <summary>Draws a net between two posts for ball games, five toy units wide.</summary>
    public static void DrawNet(MeshBuilder mesh, Colour posts, float height)
    {
        const float HalfWidth = 2.5f;
        const float NetHeight = .9f;
        mesh.SetPaint(posts).ForBothSides(HalfWidth, x =>
        {
            mesh.AddTube(radius: .08f, segments: 9, new(x, .08f, 0), new(x, height + .15f, 0));
            mesh.AddRevolved(new(x, 0, 0), segments: 20, edgeRadius: .05f, new(0, 0), new(.35f, 0), new(.3f, .12f), new(0, .14f));
        });
        using var _ = mesh.PushTransform(0, height - NetHeight, 0);
        mesh.SetPaint(Palette.Milk).AddBox(0, NetHeight, 0, new(2 * HalfWidth, .13f, .05f), edgeRadius: .02f, steps: 1);
        mesh.AddBox(0, 0, 0, new(2 * HalfWidth, .05f, .04f), edgeRadius: .015f, steps: 1);
        int columnCount = mesh.Level switch { DetailLevel.Near => 18, DetailLevel.Middle => 9, _ => 0 };
        for (int i = 1; i < columnCount; i++)
        {
            float x = -HalfWidth + 2 * HalfWidth * i / columnCount;
            AddCord(new(x, 0, 0), new(x, NetHeight, 0));
        }
        for (int i = 1; i < columnCount / 4; i++)
        {
            float y = NetHeight * i * 4 / columnCount;
            AddCord(new(-HalfWidth, y, 0), new(HalfWidth, y, 0));
        }

        void AddCord(Vector3 from, Vector3 to) => mesh.AddTube(radius: .012f, segments: 3, from, to);
    }
}
