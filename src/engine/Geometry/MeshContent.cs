namespace Toybox;

/// <summary>The part of a <see cref="Mesh"/> that takes memory.</summary>
sealed record MeshContent(Vertex[] Vertices, uint[] Indices, Vector2[]? Spots);
