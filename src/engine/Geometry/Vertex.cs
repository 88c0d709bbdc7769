using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>Vertex of a mesh. The 32 bytes are uploaded as they are.</summary>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct Vertex(Vector3 Position, Vector3 Normal, Paint Paint);
