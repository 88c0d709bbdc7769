namespace Toybox.Toys.Playthings;

/// <summary>3D model of a net between two posts, for ball games such as volleyball and tennis.</summary>
static class BallGameNetModel
{
    const float HalfWidth = 2.5f;
    const float NetHeight = .9f;

    /// <summary>Draws a net between two posts, five units wide.</summary>
    /// <param name="height">Height of the net's upper edge above the ground, in units.</param>
    public static void Draw(MeshBuilder mesh, Colour posts, float height)
    {
        mesh.SetPaint(posts).ForBothSides(HalfWidth, x => DrawPost(mesh, x, height + .15f));
        mesh.SetPaint(Palette.Milk).DrawAt(new(0, height - NetHeight, 0), DrawNet);
    }

    static void DrawPost(MeshBuilder mesh, float x, float height)
    {
        Vector2[] foot = [new(0, 0), new(.35f, 0), new(.3f, .12f), new(0, .14f)];
        mesh.AddPole(radius: .08f, bottom: .08f, top: height, segments: 9, x);
        mesh.AddRevolved(new(x, 0, 0), segments: 20, edgeRadius: .05f, foot);
    }

    static void DrawNet(MeshBuilder mesh)
    {
        DrawTapes(mesh);
        if (mesh.Level == DetailLevel.Near) DrawCords(mesh, columnCount: 18, rowCount: 4.5f);
        if (mesh.Level == DetailLevel.Middle) DrawCords(mesh, columnCount: 9, rowCount: 2.25f);
    }

    /// <summary>Draws the tapes along the upper and lower edges of the net.</summary>
    static void DrawTapes(MeshBuilder mesh)
    {
        mesh.AddBox(0, NetHeight, 0, size: new(2 * HalfWidth, .13f, .05f), edgeRadius: .02f, steps: 1);
        mesh.AddBox(0, 0, 0, size: new(2 * HalfWidth, .05f, .04f), edgeRadius: .015f, steps: 1);
    }

    /// <param name="rowCount">Height of the net in rows. The uppermost row also takes up the fraction.</param>
    static void DrawCords(MeshBuilder mesh, int columnCount, float rowCount)
    {
        for (int column = 1; column < columnCount; column++)
        {
            float x = -HalfWidth + 2 * HalfWidth * column / columnCount;
            DrawCord(new(x, 0, 0), new(x, NetHeight, 0));
        }
        for (int row = 1; row <= rowCount - 1; row++)
        {
            float y = NetHeight * row / rowCount;
            DrawCord(new(-HalfWidth, y, 0), new(HalfWidth, y, 0));
        }

        void DrawCord(Vector3 start, Vector3 end) => mesh.AddTube(radius: .012f, segments: 3, start, end);
    }
}
