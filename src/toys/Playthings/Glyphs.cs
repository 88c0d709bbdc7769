namespace Toybox.Toys.Playthings;

/// <summary>3D letters and digits with rounded strokes, for toy blocks, magnets and candles. They face the camera.</summary>
public static class Glyphs
{
    /// <summary>Strokes of each letter and digit. Each stroke is a polyline on a grid of 10 by 10 units.</summary>
    static readonly Dictionary<char, (float X, float Y)[][]> strokes = new()
    {
        ['A'] = [[(1, 0), (5, 10)], [(5, 10), (9, 0)], [(2.4f, 3.4f), (7.6f, 3.4f)]],
        ['B'] =
        [
            [(2, 0), (2, 10)],
            [(2, 10), (6, 9.8f), (7.5f, 7.6f), (6, 5.3f), (2, 5.2f)],
            [(2, 5.2f), (6.6f, 5), (8.4f, 2.6f), (6.6f, .2f), (2, 0)],
        ],
        ['C'] = [[(8.6f, 8), (6.2f, 9.8f), (3, 9), (1.4f, 5), (3, 1), (6.2f, .2f), (8.6f, 2)]],
        ['D'] = [[(2, 0), (2, 10)], [(2, 10), (6, 9.4f), (8.4f, 5), (6, .6f), (2, 0)]],
        ['E'] = [[(2, 0), (2, 10)], [(2, 10), (8, 10)], [(2, 5), (7, 5)], [(2, 0), (8, 0)]],
        ['F'] = [[(2, 0), (2, 10)], [(2, 10), (8, 10)], [(2, 5), (7, 5)]],
        ['G'] = [[(8.4f, 8.2f), (6, 9.8f), (3, 9), (1.4f, 5), (3, 1), (6, .2f), (8.6f, 2), (8.6f, 4.6f)], [(5.6f, 4.6f), (8.6f, 4.6f)]],
        ['H'] = [[(2, 0), (2, 10)], [(8, 0), (8, 10)], [(2, 5), (8, 5)]],
        ['I'] = [[(5, 0), (5, 10)]],
        ['J'] = [[(7, 10), (7, 3), (6, .5f), (4.4f, 0), (2.8f, .6f), (2, 2.6f)]],
        ['K'] = [[(2, 0), (2, 10)], [(8, 10), (2, 4.4f)], [(4.2f, 6.2f), (8.2f, 0)]],
        ['L'] = [[(2, 10), (2, 0)], [(2, 0), (8, 0)]],
        ['M'] = [[(1, 0), (1.6f, 10)], [(1.6f, 10), (5, 4)], [(5, 4), (8.4f, 10)], [(8.4f, 10), (9, 0)]],
        ['N'] = [[(2, 0), (2, 10)], [(2, 10), (8, 0)], [(8, 0), (8, 10)]],
        ['O'] = [[(5, 10), (2, 8.6f), (1.2f, 5), (2, 1.4f), (5, 0), (8, 1.4f), (8.8f, 5), (8, 8.6f), (5, 10)]],
        ['P'] = [[(2, 0), (2, 10)], [(2, 10), (6.4f, 9.8f), (8.2f, 7.2f), (6.4f, 4.6f), (2, 4.4f)]],
        ['Q'] = [[(5, 10), (2, 8.6f), (1.2f, 5), (2, 1.4f), (5, 0), (8, 1.4f), (8.8f, 5), (8, 8.6f), (5, 10)], [(6, 3), (9, -.6f)]],
        ['R'] = [[(2, 0), (2, 10)], [(2, 10), (6.4f, 9.8f), (8.2f, 7.4f), (6.4f, 5), (2, 4.8f)], [(5, 4.8f), (8.4f, 0)]],
        ['S'] = [[(8, 8.2f), (5.6f, 9.9f), (2.8f, 9), (2.4f, 6.9f), (5, 5.2f), (7.9f, 3.5f), (7.6f, 1), (5, .1f), (2, 1.6f)]],
        ['T'] = [[(5, 0), (5, 10)], [(1.4f, 10), (8.6f, 10)]],
        ['U'] = [[(2, 10), (2, 3), (3, .7f), (5, 0), (7, .7f), (8, 3), (8, 10)]],
        ['V'] = [[(1.2f, 10), (5, 0)], [(5, 0), (8.8f, 10)]],
        ['W'] = [[(1, 10), (3, 0)], [(3, 0), (5, 6.4f)], [(5, 6.4f), (7, 0)], [(7, 0), (9, 10)]],
        ['X'] = [[(1.8f, 0), (8.2f, 10)], [(1.8f, 10), (8.2f, 0)]],
        ['Y'] = [[(1.6f, 10), (5, 5)], [(8.4f, 10), (5, 5)], [(5, 5), (5, 0)]],
        ['Z'] = [[(2, 10), (8, 10)], [(8, 10), (2, 0)], [(2, 0), (8.2f, 0)]],
        ['0'] = [[(5, 10), (2.4f, 8.6f), (1.8f, 5), (2.4f, 1.4f), (5, 0), (7.6f, 1.4f), (8.2f, 5), (7.6f, 8.6f), (5, 10)]],
        ['1'] = [[(2.6f, 7.6f), (5.4f, 10)], [(5.4f, 10), (5.4f, 0)]],
        ['2'] = [[(2, 7.8f), (3.4f, 9.7f), (6.2f, 9.7f), (7.8f, 7.6f), (6.6f, 4.8f), (2, 0)], [(2, 0), (8.2f, 0)]],
        ['3'] =
        [
            [(2.2f, 8.6f), (4.6f, 10), (7.3f, 8.6f), (7, 6.2f), (4.6f, 5.2f)],
            [(4.6f, 5.2f), (7.8f, 4.3f), (8, 1.6f), (5, 0), (2, 1.4f)],
        ],
        ['4'] = [[(6.6f, 0), (6.6f, 10)], [(6.6f, 10), (1.8f, 3.2f)], [(1.8f, 3.2f), (8.6f, 3.2f)]],
        ['5'] =
        [
            [(7.8f, 10), (2.8f, 10)],
            [(2.8f, 10), (2.4f, 5.6f)],
            [(2.4f, 5.6f), (5.6f, 6.3f), (8.2f, 4.4f), (7.6f, 1.2f), (4.8f, 0), (2, 1.2f)],
        ],
        ['6'] = [[(7.4f, 9.2f), (4.4f, 7.8f), (2.2f, 4), (2.8f, 1), (5.2f, 0), (7.8f, 1.2f), (8, 3.8f), (5.4f, 5.5f), (2.6f, 4.2f)]],
        ['7'] = [[(2, 10), (8.2f, 10)], [(8.2f, 10), (4.2f, 0)]],
        ['8'] =
        [
            [
                (5, 5.3f), (2.6f, 6.6f), (2.7f, 9), (5, 10), (7.3f, 9), (7.4f, 6.6f), (5, 5.3f), (2.1f, 3.8f), (2.2f, 1.1f), (5, 0),
                (7.8f, 1.1f), (7.9f, 3.8f), (5, 5.3f),
            ],
        ],
        ['9'] = [[(2.6f, .2f), (5.8f, 1.8f), (7.8f, 5.8f), (7.2f, 9), (4.8f, 10), (2.2f, 8.8f), (2, 6.2f), (4.6f, 4.5f), (7.4f, 5.8f)]],
    };

    /// <summary>Characters that have a glyph.</summary>
    public static IEnumerable<char> SupportedCharacters => strokes.Keys;

    /// <summary>Adds a letter or digit to the mesh. The origin is the middle of its lower edge.</summary>
    /// <param name="thickness">Half the stroke width, relative to the height of the glyph.</param>
    public static void AddGlyph(this MeshBuilder mesh, char character, float height = 1, float thickness = .1f)
    {
        const float GridSize = 10;
        float radius = thickness * height;
        float scale = height * (1 - 2 * thickness) / GridSize;
        foreach (var stroke in strokes[char.ToUpperInvariant(character)])
        {
            Vector3[] line = [.. stroke.Select(GetPosition)];
            bool isCurved = line.Length > 2;
            mesh.AddTube(radius, mesh.Level == DetailLevel.Near ? 12 : 6,
                isCurved ? Splines.CreateCatmullRomCurve(line, mesh.GetStepCount(3)) : line);
        }

        Vector3 GetPosition((float X, float Y) point) => new((point.X - GridSize / 2) * scale, point.Y * scale + radius, 0);
    }
}
