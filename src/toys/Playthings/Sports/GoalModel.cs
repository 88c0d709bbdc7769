namespace Toybox.Toys.Playthings;

/// <summary>3D model of a football goal, four units wide.</summary>
static class GoalModel
{
    const float HalfWidth = 2;
    const float Height = 2.4f;
    const float Depth = 1.3f;

    /// <summary>Height of the goal's ground bars, in units.</summary>
    const float GroundY = .07f;

    // Radii of the goal's posts and crossbar, and of the thinner bars that hold the net.
    const float PostRadius = .1f;
    const float StayRadius = .06f;

    /// <summary>Draws a football goal, four units wide.</summary>
    public static void Draw(MeshBuilder mesh, Colour frame)
    {
        DrawFrame(mesh.SetPaint(frame));
        mesh.SetPaint(Palette.Milk);
        int meshesPerWidth = mesh.Level switch { DetailLevel.Near => 13, DetailLevel.Middle => 7, _ => 0 };
        DrawUprightCords(mesh, meshesPerWidth);
        DrawLevelCords(mesh, meshesPerWidth);
    }

    static void DrawFrame(MeshBuilder mesh)
    {
        mesh.ForBothSides(HalfWidth, x => DrawSide(mesh, x));
        mesh.AddCrossbar(PostRadius, left: -HalfWidth, right: HalfWidth, segments: 9, y: Height);
        mesh.AddCrossbar(StayRadius, left: -HalfWidth, right: HalfWidth, segments: 7, y: GroundY, z: Depth);
    }

    /// <summary>Draws one side of a goal: a post, the sloping stay behind it, and the ground bar.</summary>
    static void DrawSide(MeshBuilder mesh, float x)
    {
        mesh.AddPole(PostRadius, bottom: PostRadius, top: Height, segments: 9, x);
        mesh.AddTube(StayRadius, segments: 7, new(x, Height, 0), new(x, Height, Depth / 2), new(x, GroundY, Depth));
        mesh.AddTube(StayRadius, segments: 7, new(x, GroundY, 0), new(x, GroundY, Depth));
    }

    static void DrawUprightCords(MeshBuilder mesh, int count)
    {
        for (int i = 1; i < count; i++)
        {
            float x = -HalfWidth + 2 * HalfWidth * i / count;
            DrawCord(mesh, new(x, Height, 0), new(x, Height - .1f, Depth / 2), new(x, GroundY, Depth));
        }
    }

    /// <summary>Draws the horizontal cords of a goal's net, which run along the sloping back and then forward on both sides.</summary>
    /// <param name="meshesPerWidth">Number of net openings between the posts. There are half as many between the crossbar and the
    /// ground.</param>
    static void DrawLevelCords(MeshBuilder mesh, int meshesPerWidth)
    {
        for (int i = 1; i < meshesPerWidth / 2; i++)
        {
            float t = i * 2f / meshesPerWidth;
            float y = Height * (1 - t);
            float z = Depth * (.5f + .5f * t);
            DrawCord(mesh, new(-HalfWidth, y, z), new(HalfWidth, y, z));
            mesh.ForBothSides(HalfWidth, x => DrawCord(mesh, new(x, y, 0), new(x, y, z)));
        }
    }

    static void DrawCord(MeshBuilder mesh, params Vector3[] points) => mesh.AddTube(radius: .014f, segments: 3, points);
}
