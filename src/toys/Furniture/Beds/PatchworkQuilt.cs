namespace Toybox.Toys.Furniture;

/// <summary>3D model of a patchwork quilt on a bed.</summary>
static class PatchworkQuilt
{
    const int Columns = 4;
    const int Rows = 3;
    const float PatchSpacing = 1.02f;
    const float Bottom = .75f;
    const float Height = 1.5f;
    const float Depth = 3.75f;

    /// <summary>Adds a patchwork quilt to the mesh, with patches on its top and front, and the edge of a sheet folded over it.</summary>
    public static void Draw(MeshBuilder mesh, Colour quilt, Colour patch, Colour sheet)
    {
        mesh.AddQuilt(quilt, x: .95f, Bottom, new(4.7f, Height, Depth), edgeRadius: .4f, steps: 4);
        mesh.AddQuilt(sheet, x: -1.2f, Bottom + .05f, new(.75f, Height + .02f, Depth + .05f), edgeRadius: .34f, steps: 4);
        DrawTopPatches(mesh, patch);
        DrawFrontPatches(mesh, patch, quilt.Mix(Palette.Milk, .2f));
    }

    // Draws patches on the top of the quilt in a chequerboard pattern.
    static void DrawTopPatches(MeshBuilder mesh, Colour patch)
    {
        mesh.Paint = patch.WithGloss(Bedding.ClothGloss);
        for (int column = 0; column < Columns; column++)
            for (int row = 0; row < Rows; row++)
            {
                bool hasPatch = (column + row) % 2 == 0;
                if (!hasPatch) continue;
                float z = (row - (Rows - 1) / 2f) * PatchSpacing;
                mesh.AddBox(GetPatchX(column), Bottom + Height, z, size: new(.92f, .1f, .95f), edgeRadius: .05f);
            }
    }

    static void DrawFrontPatches(MeshBuilder mesh, Colour patch, Colour secondPatch)
    {
        const float FrontZ = -Depth / 2 + .015f;
        for (int column = 0; column < Columns; column++)
        {
            mesh.Paint = (column % 2 == 1 ? patch : secondPatch).WithGloss(Bedding.ClothGloss);
            mesh.AddBox(GetPatchX(column), 1.42f, FrontZ, size: new(.92f, .8f, .1f), edgeRadius: .05f);
        }
    }

    static float GetPatchX(int column) => -.3f + column * PatchSpacing;
}
