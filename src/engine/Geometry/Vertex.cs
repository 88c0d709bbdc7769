using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>Mesh vertex. Its 32 bytes are uploaded to the GPU unchanged.</summary>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct Vertex(Vector3 Position, Vector3 Normal, Paint Paint);
