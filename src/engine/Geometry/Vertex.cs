using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>Vertex of a mesh, in 32 bytes as the toy shader reads them.</summary>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct Vertex(Vector3 Position, Vector3 Normal, Paint Paint);
