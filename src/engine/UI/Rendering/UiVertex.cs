using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>Vertex of a UI quad, in the format of the vertex shader ui.vert.</summary>
[StructLayout(LayoutKind.Sequential)]
readonly record struct UiVertex(Vector3 Position, Vector2 TextureCoordinate, uint Tint);
