using System.Globalization;

namespace Toybox.Toys.Playthings;

/// <summary>Draws letters and digits that are made of round bars, for toy blocks, magnets and candles. They face the viewer.</summary>
public static class Glyphs
{
    /// <summary>
    /// Strokes of each letter and digit, separated by "|". Each stroke is a list of points as x,y, in a grid of 10 by 10 units.
    /// </summary>
    static readonly Dictionary<char, string> strokes = new()
    {
        ['A'] = "1,0 5,10|5,10 9,0|2.4,3.4 7.6,3.4",
        ['B'] = "2,0 2,10|2,10 6,9.8 7.5,7.6 6,5.3 2,5.2|2,5.2 6.6,5 8.4,2.6 6.6,.2 2,0",
        ['C'] = "8.6,8 6.2,9.8 3,9 1.4,5 3,1 6.2,.2 8.6,2",
        ['D'] = "2,0 2,10|2,10 6,9.4 8.4,5 6,.6 2,0",
        ['E'] = "2,0 2,10|2,10 8,10|2,5 7,5|2,0 8,0",
        ['F'] = "2,0 2,10|2,10 8,10|2,5 7,5",
        ['G'] = "8.4,8.2 6,9.8 3,9 1.4,5 3,1 6,.2 8.6,2 8.6,4.6|5.6,4.6 8.6,4.6",
        ['H'] = "2,0 2,10|8,0 8,10|2,5 8,5",
        ['I'] = "5,0 5,10",
        ['J'] = "7,10 7,3 6,.5 4.4,0 2.8,.6 2,2.6",
        ['K'] = "2,0 2,10|8,10 2,4.4|4.2,6.2 8.2,0",
        ['L'] = "2,10 2,0|2,0 8,0",
        ['M'] = "1,0 1.6,10|1.6,10 5,4|5,4 8.4,10|8.4,10 9,0",
        ['N'] = "2,0 2,10|2,10 8,0|8,0 8,10",
        ['O'] = "5,10 2,8.6 1.2,5 2,1.4 5,0 8,1.4 8.8,5 8,8.6 5,10",
        ['P'] = "2,0 2,10|2,10 6.4,9.8 8.2,7.2 6.4,4.6 2,4.4",
        ['Q'] = "5,10 2,8.6 1.2,5 2,1.4 5,0 8,1.4 8.8,5 8,8.6 5,10|6,3 9,-.6",
        ['R'] = "2,0 2,10|2,10 6.4,9.8 8.2,7.4 6.4,5 2,4.8|5,4.8 8.4,0",
        ['S'] = "8,8.2 5.6,9.9 2.8,9 2.4,6.9 5,5.2 7.9,3.5 7.6,1 5,.1 2,1.6",
        ['T'] = "5,0 5,10|1.4,10 8.6,10",
        ['U'] = "2,10 2,3 3,.7 5,0 7,.7 8,3 8,10",
        ['V'] = "1.2,10 5,0|5,0 8.8,10",
        ['W'] = "1,10 3,0|3,0 5,6.4|5,6.4 7,0|7,0 9,10",
        ['X'] = "1.8,0 8.2,10|1.8,10 8.2,0",
        ['Y'] = "1.6,10 5,5|8.4,10 5,5|5,5 5,0",
        ['Z'] = "2,10 8,10|8,10 2,0|2,0 8.2,0",
        ['0'] = "5,10 2.4,8.6 1.8,5 2.4,1.4 5,0 7.6,1.4 8.2,5 7.6,8.6 5,10",
        ['1'] = "2.6,7.6 5.4,10|5.4,10 5.4,0",
        ['2'] = "2,7.8 3.4,9.7 6.2,9.7 7.8,7.6 6.6,4.8 2,0|2,0 8.2,0",
        ['3'] = "2.2,8.6 4.6,10 7.3,8.6 7,6.2 4.6,5.2|4.6,5.2 7.8,4.3 8,1.6 5,0 2,1.4",
        ['4'] = "6.6,0 6.6,10|6.6,10 1.8,3.2|1.8,3.2 8.6,3.2",
        ['5'] = "7.8,10 2.8,10|2.8,10 2.4,5.6|2.4,5.6 5.6,6.3 8.2,4.4 7.6,1.2 4.8,0 2,1.2",
        ['6'] = "7.4,9.2 4.4,7.8 2.2,4 2.8,1 5.2,0 7.8,1.2 8,3.8 5.4,5.5 2.6,4.2",
        ['7'] = "2,10 8.2,10|8.2,10 4.2,0",
        ['8'] = "5,5.3 2.6,6.6 2.7,9 5,10 7.3,9 7.4,6.6 5,5.3 2.1,3.8 2.2,1.1 5,0 7.8,1.1 7.9,3.8 5,5.3",
        ['9'] = "2.6,.2 5.8,1.8 7.8,5.8 7.2,9 4.8,10 2.2,8.8 2,6.2 4.6,4.5 7.4,5.8",
    };

    /// <summary>Characters for which there is a glyph.</summary>
    public static IEnumerable<char> SupportedCharacters => strokes.Keys;

    /// <summary>Adds a letter or a digit. The origin is at the centre of its lower edge.</summary>
    /// <param name="thickness">Half the stroke width, relative to the character's height.</param>
    public static void AddGlyph(this MeshBuilder mesh, char character, float height = 1, float thickness = .1f)
    {
        const float GridSize = 10;
        float radius = thickness * height;
        float scale = height * (1 - 2 * thickness) / GridSize;
        foreach (string stroke in strokes[char.ToUpperInvariant(character)].Split('|'))
        {
            Vector3[] line = [.. stroke.Split(' ').Select(ParsePoint).Select(GetPosition)];
            bool isCurved = line.Length > 2;
            mesh.AddTube(radius, mesh.Level == DetailLevel.Near ? 12 : 6,
                isCurved ? Splines.CreateCatmullRomCurve(line, mesh.GetStepCount(3)) : line);
        }

        Vector3 GetPosition(Vector2 point) => new((point.X - GridSize / 2) * scale, point.Y * scale + radius, 0);
    }

    static Vector2 ParsePoint(string text)
    {
        string[] coordinates = text.Split(',');
        return new(ParseCoordinate(coordinates[0]), ParseCoordinate(coordinates[1]));

        static float ParseCoordinate(string number) => float.Parse(number, CultureInfo.InvariantCulture);
    }
}
