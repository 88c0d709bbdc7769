using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>Per-instance material of a mesh: 48 bytes, uploaded as they are. See toy.vert.</summary>
/// <param name="Dirt">
/// Linear colour of the dirt, and as W its amount from 0 to 1. Decals store their area of the sheet here instead.
/// </param>
/// <param name="Blend">Linear colour that the paint is blended with, and as W the amount from 0 to 1.</param>
/// <param name="Gloss">Factor of the mesh's own gloss.</param>
/// <param name="Saturation">0 for grey, 1 for the original colours.</param>
/// <param name="Pattern">Offset of the dirt's pattern, so that no two instances are dirty in the same places.</param>
/// <param name="Sheen">Factor of the soft glow around the highlight.</param>
[StructLayout(LayoutKind.Sequential)]
readonly record struct InstanceMaterial(Vector4 Dirt, Vector4 Blend, float Gloss, float Saturation, float Pattern = 0, float Sheen = 1)
{
    /// <summary>Returns the area of a cell within its sheet: upper left corner and size, from 0 to 1.</summary>
    public static Vector4 Cell(SpriteSheet spriteSheet, int cell)
    {
        float columns = spriteSheet.Columns;
        float rows = spriteSheet.Rows;
        return new(cell % spriteSheet.Columns / columns, cell / spriteSheet.Columns / rows, 1 / columns, 1 / rows);
    }

    /// <summary>Returns the material of a decal that is not changed otherwise.</summary>
    /// <param name="area">Upper left corner and size within the texture, from 0 to 1.</param>
    public static InstanceMaterial ForDecal(Vector4 area) => new(area, default, 1, 1);
}
