namespace Toybox.Toys.Furniture;

/// <summary>Model of an open toy chest that is heaped with bricks.</summary>
public static class OpenToyChestModel
{
    /// <summary>Adds an open toy chest that is heaped with bricks.</summary>
    public static void AddToyChest(this MeshBuilder mesh, Colour wood, Colour trim)
    {
        mesh.Paint = wood;
        mesh.AddStandingBox(new(3, 1.5f, 1.8f), edgeRadius: .12f);
        DrawRim(mesh, trim);
        using (mesh.PushTransform(0, .78f, -.93f))
            mesh.AddExtruded(Garden.CreatePetals(mesh, 5, inner: .2f, outer: .46f), thickness: .12f, edgeRadius: .05f);
        DrawLooseBricks(mesh);
    }

    static void DrawRim(MeshBuilder mesh, Colour colour)
    {
        const float RimY = 1.42f, RimHeight = .26f;
        mesh.Paint = colour;
        foreach (float z in stackalloc[] { -.82f, .82f })
            using (mesh.PushTransform(0, RimY, z)) mesh.AddBox(new(3.15f, RimHeight, .3f), edgeRadius: .1f);
        foreach (float x in stackalloc[] { -1.45f, 1.45f })
            using (mesh.PushTransform(x, RimY, 0)) mesh.AddBox(new(.3f, RimHeight, 1.9f), edgeRadius: .1f);
    }

    static void DrawLooseBricks(MeshBuilder mesh)
    {
        var random = new Random(8);
        Colour[] colours = [Palette.Poppy, Palette.Honey, Palette.Sky, Palette.Lime, Palette.Carrot, Palette.Plum, Palette.Blossom];
        for (int i = 0; i < 9; i++)
        {
            int column = i % 4;
            int row = i / 4;
            var position = new Vector3(-.9f + column * .6f, 1.25f + row * .3f, -.2f + row * .2f);
            mesh.Paint = colours[i % colours.Length];
            using (mesh.PushTransform(position, random.Next(-25, 25), random.Next(-30, 30), random.Next(-35, 35), scale: .6f))
                mesh.AddBrick(width: column == 1 ? 2 : 1, depth: 1);
        }
    }
}
