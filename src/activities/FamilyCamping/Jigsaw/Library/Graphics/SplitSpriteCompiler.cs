using static Quillmark.JigsawPuzzle.Graphics.Provider;

namespace Quillmark.JigsawPuzzle.Graphics;

/// <summary>
/// Creates the mesh of a puzzle piece, textured with its part of the picture and with a shaded rim. The origin is the centre of the piece's
/// cell.
/// </summary>
public static class SplitSpriteCompiler
{
    /// <summary>Width of the shaded rim around a puzzle piece, as a fraction of the cell size.</summary>
    const float RimWidth = .022f;

    static readonly Vector2 lightDirection = Vector2.Normalize(new(-1, 1.4f));

    public static void Apply(JigsawGraphicsDefinition definition, MeshRenderer renderer, GridPoint coordinate, float pixelsPerUnit)
    {
        var outline = CreateOutline(definition, definition.Contacts[coordinate]);
        Vector2[] normals = [.. outline.Select((_, i) => GetOutwardNormal(outline, i))];
        Vector2[] face = [.. outline.Select((point, i) => point - RimWidth * normals[i])];
        var cellSize = new Vector2(definition.MainTexture.Width, definition.MainTexture.Height) / pixelsPerUnit;

        var mesh = renderer.Mesh;
        mesh.Clear();
        foreach (var point in face) AddVertex(point, lightness: 1);
        for (int i = 0; i < outline.Length; i++) AddVertex(outline[i], GetRimLightness(normals[i]));
        mesh.Triangles.AddRange(Enumerable.Reverse(Triangulator.Triangulate([face])));
        AddRimTriangles(mesh, outline.Length);
        mesh.ApplyChanges();
        renderer.Texture = definition.MainTexture;

        void AddVertex(Vector2 point, float lightness)
        {
            mesh.Vertices.Add(new(point * cellSize, 0));
            mesh.TextureCoordinates.Add((coordinate.AsVector() + new Vector2(.5f) + point) * definition.PieceScale);
            mesh.Colours.Add(new(lightness, lightness, lightness));
        }
    }

    // Adds the triangles of the shaded rim. They connect the vertices of the face, which are first in the mesh, with those of the outline,
    // which follow.
    static void AddRimTriangles(DynamicMesh mesh, int pointCount)
    {
        for (int i = 0; i < pointCount; i++)
        {
            int previous = (i + pointCount - 1) % pointCount;
            int outer = pointCount + i;
            int previousOuter = pointCount + previous;
            mesh.Triangles.AddRange(previous, i, outer, previous, outer, previousOuter);
        }
    }

    // Returns the normal at a corner of the outline that points out of the puzzle piece. The outline runs anticlockwise, so the outside
    // is on the right.
    static Vector2 GetOutwardNormal(Vector2[] outline, int index)
    {
        var next = outline[(index + 1) % outline.Length];
        var previous = outline[(index + outline.Length - 1) % outline.Length];
        var tangent = (next - outline[index]).Normalized() + (outline[index] - previous).Normalized();
        return new Vector2(tangent.Y, -tangent.X).Normalized();
    }

    static float GetRimLightness(Vector2 normal)
    {
        const float MeanLightness = .62f;
        const float Contrast = .2f;
        return MeanLightness + Contrast * Vector2.Dot(normal, lightDirection);
    }

    /// <summary>Creates the outline of a puzzle piece including its tabs and blanks, anticlockwise and in cell units.</summary>
    /// <param name="contacts">Edge shape of the piece in each direction.</param>
    static Vector2[] CreateOutline(JigsawGraphicsDefinition definition, Dictionary<GridPoint, ContactOrientation> contacts)
    {
        List<Vector2> clockwise = [];
        foreach (var side in JigsawGraphics.Sides)
        {
            Vector2 outward = side.AsVector();
            Vector2 along = new(outward.Y, -outward.X);
            clockwise.Add((outward - along) / 2);
            var shape = contacts[side];
            if (shape == ContactOrientation.None) continue;
            var mask = shape == ContactOrientation.Out ? definition.OutterMasks[0] : definition.InnerMasks[0];
            clockwise.AddRange(mask.Line.Select(point => along * point.X + outward * (.5f + point.Y)));
        }
        return [.. Enumerable.Reverse(clockwise)];
    }
}
