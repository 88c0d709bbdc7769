using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>
/// Vertex of a flat renderer, in the format of the vertex shader sprite.vert. The 28 bytes are uploaded to the GPU unchanged.
/// </summary>
/// <param name="Shading">Saturation and roundness; see <see cref="PackShading"/>.</param>
[StructLayout(LayoutKind.Sequential)]
readonly record struct SpriteVertex(Vector3 Position, Vector2 TextureCoordinate, uint Colour, uint Shading)
{
    /// <summary>
    /// Packs two values for the shader into an integer: half the saturation in the lowest byte, and the roundness in the next byte.
    /// </summary>
    /// <param name="isRound">Whether the triangles are shaded like a tube.</param>
    public static uint PackShading(in Surface surface, bool isRound)
    {
        float saturation = surface.HasInstanceMaterial ? surface.InstanceMaterial.Saturation : 1;
        return (uint)(Math.Clamp(saturation, 0, 2) * 127.5f) | (isRound ? 0xFF00u : 0);
    }
}
