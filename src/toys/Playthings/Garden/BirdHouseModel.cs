namespace Toybox.Toys.Playthings;

/// <summary>3D model of a birdhouse on a post.</summary>
static class BirdHouseModel
{
    const float PostHeight = 1.45f;

    /// <summary>Draws a birdhouse with a round entrance, a perch, and a heart on its gable.</summary>
    public static void Draw(MeshBuilder mesh, Colour walls, Colour roof)
    {
        mesh.SetPaint(Materials.VarnishedPine).AddPole(radius: .08f, bottom: .08f, top: PostHeight + .05f, segments: 8);
        using var _ = mesh.PushTransform(0, PostHeight, 0);
        DrawWalls(mesh.SetPaint(walls));
        DrawEntrance(mesh);
        DrawRoof(mesh.SetPaint(roof));
        mesh.SetPaint(Palette.Milk)
            .AddExtruded(new(0, .95f, -.44f), Symbols.CreateHeart(mesh, radius: .1f), thickness: .05f, edgeRadius: .015f);
    }

    static void DrawWalls(MeshBuilder mesh)
    {
        var front = mesh.RoundedOutline(radius: .05f, new(-.5f, 0), new(.5f, 0), new(.5f, .8f), new(0, 1.25f), new(-.5f, .8f));
        mesh.AddExtruded(front, thickness: .85f, edgeRadius: .08f);
    }

    static void DrawEntrance(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Night).AddDot(new(0, .62f, -.42f), outward: -Vector3.UnitZ, radius: .2f, detail: 5);
        mesh.SetPaint(Materials.VarnishedPine).AddTube(radius: .035f, segments: 6, new(0, .3f, -.35f), new(0, .3f, -.68f));
    }

    static void DrawRoof(MeshBuilder mesh) =>
        mesh.AddBoardRoof(rightBoard: new(.36f, 1.07f, -.04f), slope: 42, boardSize: new(.98f, .12f, 1.15f), edgeRadius: .05f);
}
