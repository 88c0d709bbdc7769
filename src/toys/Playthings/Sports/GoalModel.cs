namespace Toybox.Toys.Playthings;

/// <summary>Model of a football goal, four toy units wide.</summary>
static class GoalModel
{
    /// <summary>Draws a football goal, four toy units wide.</summary>
    public static void Draw(MeshBuilder mesh, Colour frame)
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
                mesh.AddPole(radius: .1f, bottom: .1f, top: Height, segments: 9, x);
                mesh.AddTube(radius: .06f, segments: 7, new(x, Height, 0), new(x, Height, Depth / 2), new(x, GroundY, Depth));
                mesh.AddTube(radius: .06f, segments: 7, new(x, GroundY, 0), new(x, GroundY, Depth));
            });
            mesh.AddCrossbar(radius: .1f, left: -HalfWidth, right: HalfWidth, segments: 9, y: Height);
            mesh.AddCrossbar(radius: .06f, left: -HalfWidth, right: HalfWidth, segments: 7, y: GroundY, z: Depth);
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
}
