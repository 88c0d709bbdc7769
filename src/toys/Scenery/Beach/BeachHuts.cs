namespace Toybox.Toys.Scenery;

/// <summary>Model of a striped beach hut with a pointed roof.</summary>
public static class BeachHuts
{
    /// <summary>Adds a striped beach hut with a pointed roof to the mesh. It is four units wide and three deep.</summary>
    public static void AddHut(this MeshBuilder mesh, Colour stripe, Colour roof, Colour door)
    {
        DrawHutWalls(mesh, stripe);
        DrawHutRoof(mesh, roof);
        using (mesh.PushTransform(0, 0, -1.45f)) mesh.AddDoor(width: 3, height: 3, door, Palette.Milk);
        DrawHutSign(mesh);
    }

    // Draws the walls as upright boards, whose upper ends follow the slope of the roof.
    static void DrawHutWalls(MeshBuilder mesh, Colour stripe)
    {
        const int BoardCount = 8;
        for (int i = 0; i < BoardCount; i++)
        {
            float x = (i - 3.5f) * .5f;
            float height = 4.6f - MathF.Abs(x) * .8f;
            mesh.Paint = i % 2 == 0 ? stripe : Palette.Milk;
            mesh.AddStandingBox(x, 0, 0, size: new(.49f, height, 3), edgeRadius: .07f);
        }
    }

    static void DrawHutRoof(MeshBuilder mesh, Colour colour)
    {
        const int Rows = 4;
        foreach (float side in Drawing.BothSides)
            for (int row = 0; row < Rows; row++)
            {
                using var _ = mesh.PushTransform(new Vector3(side * 1.25f, 4.32f, row - 1.5f), roll: side * -38);
                mesh.Paint = colour.Mix(Palette.Milk, row % 2 * .07f);
                mesh.AddBox(new(3.3f, .34f, .98f), edgeRadius: .12f);
            }
    }

    // Draws a round plate with a flower above the door.
    static void DrawHutSign(MeshBuilder mesh)
    {
        const float Height = 3.7f;
        mesh.Paint = Palette.Milk;
        using (mesh.PushTransform(new Vector3(0, Height, -1.6f), pitch: -90))
            mesh.AddCylinder(radius: .42f, height: .16f, edgeRadius: .08f, segments: 20);
        mesh.Paint = Palette.Honey;
        using (mesh.PushTransform(new Vector3(0, Height, -1.78f), roll: 18))
            mesh.AddExtruded(Garden.CreatePetals(mesh, count: 5, inner: .12f, outer: .32f), thickness: .12f, edgeRadius: .05f);
    }
}
