namespace Toybox;

/// <summary>The part of a <see cref="Mesh"/> that takes memory.</summary>
sealed record MeshData(Vertex[] Vertices, uint[] Indices, Vector2[]? TextureCoordinates);
