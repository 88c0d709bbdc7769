using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>One corner of a mesh: 32 bytes, as the toy shader reads them.</summary>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct Vertex(Vector3 Position, Vector3 Normal, Paint Paint);
