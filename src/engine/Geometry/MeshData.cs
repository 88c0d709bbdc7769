namespace Toybox;

/// <summary>Vertices and indices of a <see cref="Mesh"/>, which can be moved to disk.</summary>
sealed record MeshData(Vertex[] Vertices, uint[] Indices, Vector2[]? TextureCoordinates);
