using static Quillmark.JigsawPuzzle.Graphics.Provider;

namespace Quillmark.JigsawPuzzle.Graphics;

/// <summary>Cuts one piece: its outline around the middle of its cell, printed with its part of the picture, with a shaded rim.</summary>
public static class SplitSpriteCompiler
{
    /// <summary>The width of the rim, as a share of the cell.</summary>
    const float RimWidth = .022f;

    static readonly Vector2 lightDirection = Vector2.Normalize(new(-1, 1.4f));

    public static void Apply(JigsawGraphicsDefinition definitions, MeshRenderer renderer, GridPoint coordinate, float pixelsPerUnit)
    {
        var outline = Outline(definitions, definitions.Contacts[coordinate]);
        int count = outline.Length;
        // Counter-clockwise, the outside is on the right.
        var outward = outline.Select((_, i) =>
            (outline[(i + 1) % count] - outline[i]).Normalized() + (outline[i] - outline[(i + count - 1) % count]).Normalized())
            .Select(static along => new Vector2(along.Y, -along.X).Normalized()).ToArray();
        Vector2[] face = [.. outline.Select((point, i) => point - RimWidth * outward[i])];
        var cellSize = new Vector2(definitions.MainTexture.Width, definitions.MainTexture.Height) / pixelsPerUnit;

        var mesh = renderer.Mesh;
        mesh.Clear();
        for (int i = 0; i < count; i++) Add(face[i], 1);
        for (int i = 0; i < count; i++) Add(outline[i], .62f + .2f * Vector2.Dot(outward[i], lightDirection));
        mesh.Triangles.AddRange(Enumerable.Reverse(Triangulator.Triangulate([face])));
        for (int i = 0, last = count - 1; i < count; last = i++) mesh.Triangles.AddRange(last, i, count + i, last, count + i, count + last);
        mesh.Upload();
        renderer.Texture = definitions.MainTexture;

        void Add(Vector2 point, float lightness)
        {
            mesh.Vertices.Add(new(point * cellSize, 0));
            mesh.TextureCoordinates.Add((coordinate.AsVector() + new Vector2(.5f) + point) * definitions.PieceScale);
            mesh.Colours.Add(new(lightness, lightness, lightness));
        }
    }

    /// <summary>Counter-clockwise, in cells.</summary>
    static Vector2[] Outline(JigsawGraphicsDefinition definitions, Dictionary<GridPoint, ContactOrientation> shapes)
    {
        List<Vector2> clockwise = [];
        foreach (var side in JigsawGraphics.Sides)
        {
            Vector2 away = side.AsVector();
            Vector2 along = new(away.Y, -away.X);
            clockwise.Add((away - along) / 2);
            var shape = shapes[side];
            if (shape == ContactOrientation.None) continue;
            var mask = shape == ContactOrientation.Out ? definitions.OutterMasks[0] : definitions.InnerMasks[0];
            clockwise.AddRange(mask.Line.Select(point => along * point.X + away * (.5f + point.Y)));
        }
        return [.. Enumerable.Reverse(clockwise)];
    }
}
