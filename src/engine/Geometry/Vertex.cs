using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>Mesh vertex, in the 32-byte layout that is uploaded to the GPU.</summary>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct Vertex(Vector3 Position, Vector3 Normal, Paint Paint);
