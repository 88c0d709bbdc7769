namespace Toybox.Toys.Playthings;

/// <summary>3D model of a bird table with seeds.</summary>
static class BirdTableModel
{
    /// <summary>Draws a bird table with a roof, on a post with four feet.</summary>
    public static void Draw(MeshBuilder mesh, Colour roof)
    {
        mesh.Paint = Materials.VarnishedPine;
        DrawPost(mesh);
        mesh.DrawAt(new(0, 1.58f, 0), mesh => OpenBox.Draw(mesh, width: 1.5f, height: .2f, depth: 1.1f, thickness: .1f));
        DrawRoofPosts(mesh);
        DrawRoof(mesh.SetPaint(roof));
        DrawSeeds(mesh.SetPaint(Palette.Honey));
    }

    static void DrawPost(MeshBuilder mesh)
    {
        mesh.AddPole(radius: .08f, bottom: .08f, top: 1.6f, segments: 8);
        mesh.ForBothSides(.45f, x => DrawFoot(x, z: x));
        mesh.ForBothSides(.45f, x => DrawFoot(x, z: -x));

        void DrawFoot(float x, float z) => mesh.AddTube(radius: .06f, segments: 7, new(x, .06f, z), new(0, .6f, 0));
    }

    static void DrawRoofPosts(MeshBuilder mesh) => mesh.ForFourCorners(.6f, .42f,
        (x, z) => mesh.AddPole(radius: .045f, bottom: 1.65f, top: 2.35f, segments: 6, x, z));

    static void DrawRoof(MeshBuilder mesh) =>
        mesh.AddBoardRoof(rightBoard: new(.42f, 2.55f, 0), slope: 30, boardSize: new(1.05f, .11f, 1.35f), edgeRadius: .045f);

    static void DrawSeeds(MeshBuilder mesh)
    {
        var random = new Random(3);
        for (int i = 0; i < 14; i++)
        {
            float x = random.NextSingle() * 1.1f - .55f;
            float z = random.NextSingle() * .7f - .35f;
            mesh.AddSphere(new(x, 1.73f, z), radius: .05f, detail: 2);
        }
    }
}
