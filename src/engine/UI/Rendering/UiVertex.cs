using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>Vertex of a user interface, in the format of ui.vert.</summary>
[StructLayout(LayoutKind.Sequential)]
readonly record struct UiVertex(Vector3 Position, Vector2 TextureCoordinate, uint Tint);
