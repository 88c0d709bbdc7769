using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>Vertex of a flat renderer, in the 28-byte layout of the <c>sprite.vert</c> vertex shader.</summary>
/// <param name="Shading">Saturation and roundness; see <see cref="PackShading"/>.</param>
[StructLayout(LayoutKind.Sequential)]
readonly record struct SpriteVertex(Vector3 Position, Vector2 TextureCoordinate, uint Colour, uint Shading)
{
    /// <summary>
    /// Packs the shading parameters into one integer: half the saturation in the lowest byte, and the roundness in the next byte.
    /// </summary>
    /// <param name="isRound">Whether to shade the triangles like a tube.</param>
    public static uint PackShading(in Surface surface, bool isRound)
    {
        float saturation = surface.HasInstanceMaterial ? surface.InstanceMaterial.Saturation : 1;
        return (uint)(Math.Clamp(saturation, 0, 2) * 127.5f) | (isRound ? 0xFF00u : 0);
    }
}
