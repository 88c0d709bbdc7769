namespace Toybox;

/// <summary>Vertices, indices and texture coordinates of a <see cref="Mesh"/>, which can be swapped out to disk.</summary>
sealed record MeshData(Vertex[] Vertices, uint[] Indices, Vector2[]? TextureCoordinates);
