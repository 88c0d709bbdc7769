using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>What lies on one copy of a mesh besides its paint: 48 bytes, sent as they are.</summary>
/// <param name="Dirt">Its light, and how much of it there is. Printed skins carry their part of the picture here.</param>
/// <param name="Blend">Another colour's light, and how far the toy has turned to it.</param>
/// <param name="Pattern">Moves the blots of mud.</param>
/// <param name="Sheen">Strength of the calm glow around the highlight.</param>
[StructLayout(LayoutKind.Sequential)]
readonly record struct InstanceMaterial(Vector4 Dirt, Vector4 Blend, float Gloss, float Saturation, float Pattern = 0, float Sheen = 1)
{
    /// <summary>The part of a sheet that holds one cell.</summary>
    public static Vector4 Cell(SpriteSheet spriteSheet, int cell) => new(cell % spriteSheet.Columns / (float)spriteSheet.Columns,
        cell / spriteSheet.Columns / (float)spriteSheet.Rows, 1f / spriteSheet.Columns, 1f / spriteSheet.Rows);

    /// <param name="window">Upper left corner and size, as shares of the picture.</param>
    public static InstanceMaterial ForDecal(Vector4 window) => new(window, default, 1, 1);
}
