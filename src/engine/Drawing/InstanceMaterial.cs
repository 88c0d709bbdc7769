using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>Material of a mesh instance. Its 48 bytes are uploaded to the GPU unchanged, and read by toy.vert.</summary>
/// <param name="Dirt">Linear colour of the dirt, and its amount from 0 to 1 in W. Decals store their area of the sheet here
/// instead.</param>
/// <param name="Blend">Linear colour with which the paint is blended, and the amount from 0 to 1 in W.</param>
/// <param name="Gloss">Multiplier for the gloss of the mesh.</param>
/// <param name="Saturation">0 for grey, 1 for the original colours.</param>
/// <param name="DirtOffset">Offset of the dirt pattern, so that it differs between instances.</param>
/// <param name="Sheen">Multiplier for the soft glow around highlights.</param>
[StructLayout(LayoutKind.Sequential)]
readonly record struct InstanceMaterial(Vector4 Dirt, Vector4 Blend, float Gloss, float Saturation, float DirtOffset = 0, float Sheen = 1)
{
    /// <summary>Returns the UV rectangle of a cell: upper left corner and size, as fractions of the sheet.</summary>
    public static Vector4 GetCellArea(SpriteSheet spriteSheet, int cell)
    {
        float columns = spriteSheet.Columns;
        float rows = spriteSheet.Rows;
        return new(cell % spriteSheet.Columns / columns, cell / spriteSheet.Columns / rows, 1 / columns, 1 / rows);
    }

    /// <summary>Returns the default material for a decal.</summary>
    /// <param name="area">Upper left corner and size within the texture, as fractions.</param>
    public static InstanceMaterial ForDecal(Vector4 area) => new(area, default, 1, 1);

    /// <summary>Returns the material for a decal on a mesh that has this material.</summary>
    /// <param name="area">Upper left corner and size within the texture, as fractions.</param>
    public InstanceMaterial WithDecalArea(Vector4 area) => this with { Dirt = area };
}
