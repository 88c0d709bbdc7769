namespace Toybox.Toys.Scenery;

/// <summary>3D model of a striped beach hut with a pointed roof.</summary>
public static class BeachHuts
{
    const float Depth = 3;
    const float FrontZ = -Depth / 2;

    // The slope of the boards' upper ends must match the angle of the roof.
    const float RidgeHeight = 4.6f;
    const float RoofSlope = .8f;
    const float RoofAngle = 38;

    /// <summary>Adds a striped beach hut with a pointed roof to the mesh. It is four units wide and three deep.</summary>
    public static void AddHut(this MeshBuilder mesh, Colour stripe, Colour roof, Colour door)
    {
        DrawWalls(mesh, stripe);
        foreach (float side in Drawing.BothSides) DrawRoofSide(mesh, roof, side);
        using (mesh.PushTransform(0, 0, FrontZ + .05f)) mesh.AddDoor(width: 3, height: 3, door, Palette.Milk);
        DrawSign(mesh);
    }

    /// <summary>Draws the walls of a beach hut as vertical boards, which follow the slope of the roof at the top.</summary>
    static void DrawWalls(MeshBuilder mesh, Colour stripe)
    {
        const int BoardCount = 8;
        const float BoardWidth = .5f;
        for (int i = 0; i < BoardCount; i++)
        {
            float x = (i - (BoardCount - 1) / 2f) * BoardWidth;
            float height = RidgeHeight - MathF.Abs(x) * RoofSlope;
            mesh.Paint = i % 2 == 0 ? stripe : Palette.Milk;
            mesh.AddStandingBox(x, 0, 0, size: new(BoardWidth - .01f, height, Depth), edgeRadius: .07f);
        }
    }

    /// <summary>Draws one side of a beach hut's roof as a row of boards from front to back.</summary>
    static void DrawRoofSide(MeshBuilder mesh, Colour colour, float side)
    {
        const int BoardCount = 4;
        for (int i = 0; i < BoardCount; i++)
        {
            float z = i - (BoardCount - 1) / 2f;
            using var _ = mesh.PushTransform(new Vector3(side * 1.25f, 4.32f, z), roll: side * -RoofAngle);
            mesh.Paint = colour.Mix(Palette.Milk, i % 2 * .07f);
            mesh.AddBox(new(3.3f, .34f, .98f), edgeRadius: .12f);
        }
    }

    /// <summary>Draws the sign above the door of a beach hut: a round plate with a flower.</summary>
    static void DrawSign(MeshBuilder mesh)
    {
        const float Y = 3.7f;
        const float PlateZ = FrontZ - .1f;
        mesh.Paint = Palette.Milk;
        using (mesh.PushTransform(new Vector3(0, Y, PlateZ), pitch: -90))
            mesh.AddCylinder(radius: .42f, height: .16f, edgeRadius: .08f, segments: 20);
        mesh.Paint = Palette.Honey;
        using (mesh.PushTransform(new Vector3(0, Y, PlateZ - .18f), roll: 18))
            mesh.AddExtruded(Garden.CreatePetals(mesh, count: 5, inner: .12f, outer: .32f), thickness: .12f, edgeRadius: .05f);
    }
}
