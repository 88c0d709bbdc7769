using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>Transform, colour and opacity of a mesh instance. Its 64 bytes are uploaded to the GPU as they are.</summary>
[StructLayout(LayoutKind.Sequential)]
readonly struct MeshInstance
{
    readonly Matrix4x4 packed;

    // The fourth column of an affine matrix is always (0, 0, 0, 1), so it can store the colour and the opacity.
    public MeshInstance(Matrix4x4 toWorld, Vector3 linearColour, float opacity = 1) =>
        packed = toWorld with { M14 = linearColour.X, M24 = linearColour.Y, M34 = linearColour.Z, M44 = opacity };

    public MeshInstance(Matrix4x4 toWorld, Colour colour, float opacity = 1) : this(toWorld, colour.LinearRgb, opacity) { }
}
