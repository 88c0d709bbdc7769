namespace Toybox.Toys.Playthings;

/// <summary>Model of a net between two posts for ball games, five toy units wide.</summary>
static class BallGameNetModel
{
    /// <summary>Draws a net between two posts for ball games, five toy units wide.</summary>
    public static void Draw(MeshBuilder mesh, Colour posts, float height)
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
