using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>Where one copy of a mesh stands, its colour and how opaque it is: 64 bytes, sent as they are.</summary>
[StructLayout(LayoutKind.Sequential)]
readonly struct MeshInstance
{
    readonly Matrix4x4 packed;

    // The fourth column of a placement is always 0, 0, 0, 1: room for the rest.
    public MeshInstance(Matrix4x4 place, Vector3 light, float opacity = 1) =>
        packed = place with { M14 = light.X, M24 = light.Y, M34 = light.Z, M44 = opacity };

    public MeshInstance(Matrix4x4 place, Colour colour, float opacity = 1) : this(place, colour.LinearRgb, opacity) { }
}
