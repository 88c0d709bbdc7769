namespace Toybox.Toys.Playthings;

/// <summary>3D model of a doll's house that is open at the front.</summary>
static class DollsHouseModel
{
    const float HalfWidth = 1.4f;
    const float Depth = 1.1f;
    const float StoreyHeight = 1.15f;
    const float WallHeight = 2.4f;

    /// <summary>Adds a doll's house with two furnished floors to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour walls, Colour roof)
    {
        DrawWalls(mesh.SetPaint(walls));
        DrawFloors(mesh.SetPaint(Materials.VarnishedBirch));
        DrawPartitions(mesh.SetPaint(walls.Mix(Palette.Milk, .4f)));
        DrawRoof(mesh.SetPaint(roof));
        DrawGableAndChimney(mesh, walls);
        DollsFurniture.Draw(mesh);
        mesh.SetPaint(Palette.Blossom)
            .AddExtruded(new(0, 2.75f, .42f), Symbols.CreateHeart(mesh, radius: .25f), thickness: .1f, edgeRadius: .03f);
    }

    static void DrawWalls(MeshBuilder mesh)
    {
        mesh.ForBothSides(HalfWidth, x => mesh.AddStandingBox(x, 0, 0, size: new(.14f, WallHeight, Depth), edgeRadius: .05f));
        mesh.AddStandingBox(0, 0, Depth / 2 - .06f, size: new(2 * HalfWidth, WallHeight, .12f), edgeRadius: .04f);
    }

    static void DrawFloors(MeshBuilder mesh)
    {
        for (int floor = 0; floor <= 2; floor++)
            mesh.AddStandingBox(0, floor * StoreyHeight, 0, size: new(2 * HalfWidth + .05f, .12f, Depth + .04f), edgeRadius: .045f);
    }

    static void DrawPartitions(MeshBuilder mesh)
    {
        Vector3 size = new(.1f, 1.1f, Depth - .15f);
        mesh.AddStandingBox(.1f, .1f, .05f, size, edgeRadius: .03f, steps: 1);
        mesh.AddStandingBox(-.25f, StoreyHeight + .1f, .05f, size, edgeRadius: .03f, steps: 1);
    }

    static void DrawRoof(MeshBuilder mesh) =>
        mesh.AddBoardRoof(rightBoard: new(.78f, 2.93f, 0), slope: 37, boardSize: new(2.05f, .16f, Depth + .25f), edgeRadius: .07f);

    static void DrawGableAndChimney(MeshBuilder mesh, Colour walls)
    {
        var gable = mesh.RoundedOutline(radius: .03f,
            new(-1.25f, WallHeight - .02f), new(1.25f, WallHeight - .02f), new(0, WallHeight + 1));
        mesh.SetPaint(walls).AddExtruded(new(0, 0, Depth / 2 - .08f), gable, thickness: .1f, edgeRadius: .03f);
        mesh.SetPaint(Palette.Poppy).AddStandingBox(.85f, 2.9f, .2f, size: new(.26f, .75f, .26f), edgeRadius: .05f);
    }
}
