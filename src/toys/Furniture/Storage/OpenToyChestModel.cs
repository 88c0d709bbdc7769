namespace Toybox.Toys.Furniture;

/// <summary>Model of an open toy chest that is heaped with bricks.</summary>
public static class OpenToyChestModel
{
    static readonly BrickPile looseBricks =
        new(Palette.Poppy, Palette.Honey, Palette.Sky, Palette.Lime, Palette.Carrot, Palette.Plum, Palette.Blossom)
        {
            Count = 9,
            FirstPosition = new(-.9f, 1.25f, -.2f),
            Spacing = new(.6f, .3f, .2f),
            MaxAngles = (Yaw: 25, Pitch: 30, Roll: 35),
            Scale = .6f,
        };

    /// <summary>Adds an open toy chest that is heaped with bricks.</summary>
    public static void AddToyChest(this MeshBuilder mesh, Colour wood, Colour trim)
    {
        mesh.Paint = wood;
        mesh.AddStandingBox(new(3, 1.5f, 1.8f), edgeRadius: .12f);
        DrawRim(mesh, trim);
        using (mesh.PushTransform(0, .78f, -.93f))
            mesh.AddExtruded(Garden.CreatePetals(mesh, 5, inner: .2f, outer: .46f), thickness: .12f, edgeRadius: .05f);
        looseBricks.Draw(mesh);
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
}
