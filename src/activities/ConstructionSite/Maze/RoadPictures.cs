using System.Globalization;
using Toybox.Toys.Mazes;

namespace Mobbi.ConstructionSite;

/// <summary>Packed sand with the tracks of tyres between two rows of stones: a tile for each way in which a road may go on.</summary>
static class RoadPictures
{
    // Half a cell, half a road, and where its tyres run, in units of the drawing. There y points down.
    const int Cell = 75;
    const int Edge = 61;
    const int Tyre = 24;

    static readonly (int X, int Y)[] directions = [(1, 0), (0, -1), (-1, 0), (0, 1)];

    public static IReadOnlyList<Texture> All { get; } = [.. Enumerable.Range(0, 16).Select(Draw)];

    static Texture Draw(int shape)
    {
        const float Half = Cell * MazeRoad.PictureSize;
        // One shape each: where two of them turn different ways, a single path would have holes.
        string sand = Box(-Edge, -Edge, 2 * Edge, 2 * Edge, 34) + string.Concat(Open(shape).Select(static way => way.X != 0
            ? Box(MathF.Min(way.X * 120, 0), -Edge, 120, 2 * Edge, 0) : Box(-Edge, MathF.Min(way.Y * 120, 0), 2 * Edge, 120, 0)));
        return Texture.FromSvg(string.Create(CultureInfo.InvariantCulture, $"""
            <svg xmlns='http://www.w3.org/2000/svg' viewBox='{-Half} {-Half} {2 * Half} {2 * Half}'>
            <g fill='#5B3F56' stroke='#5B3F56' stroke-width='18'>{sand}</g>
            <g fill='#F3CB8C'>{sand}</g>
            <path d='{Tracks(shape)}' fill='none' stroke='#D9A768' stroke-width='17' stroke-dasharray='7 5.5'/>
            {string.Concat(Stones(shape).Select(static stone => Stone(stone.X, stone.Y)))}
            </svg>
            """), 200, 200);
    }

    static string Box(float x, float y, float width, float height, int round) =>
        $"<rect x='{x}' y='{y}' width='{width}' height='{height}' rx='{round}'/>";

    static IEnumerable<(int X, int Y)> Open(int shape) => directions.Where((_, i) => (shape & 1 << i) != 0);

    // From each side to each other one, straight on or around the corner.
    static string Tracks(int shape)
    {
        (int X, int Y)[] open = [.. Open(shape)];
        // Where it ends, a vehicle has turned.
        string tracks = open is [var only] ? string.Concat(new[] { -Tyre, Tyre }.Select(side =>
            only.X != 0 ? $"M{80 * only.X} {side}H{-20 * only.X}" : $"M{side} {80 * only.Y}V{-20 * only.Y}")) : "";
        for (int i = 0; i < open.Length; i++)
            for (int k = i + 1; k < open.Length; k++)
                foreach (int side in stackalloc[] { -Tyre, Tyre })
                {
                    var a = open[i];
                    var b = open[k];
                    if (a.X == -b.X && a.Y == -b.Y) tracks += a.X != 0 ? $"M-80 {side}H80" : $"M{side} -80V80";
                    else
                    {
                        // Around the corner that both sides share.
                        int x = (a.X + b.X) * Cell;
                        int y = (a.Y + b.Y) * Cell;
                        int radius = Cell + side;
                        var (across, along) = a.X != 0 ? (a, b) : (b, a);
                        int sweep = across.X * along.Y > 0 ? 0 : 1;
                        tracks += $"M{x} {y - along.Y * radius}A{radius} {radius} 0 0 {sweep} {x - across.X * radius} {y}";
                    }
                }
        return tracks;
    }

    static IEnumerable<(int X, int Y)> Stones(int shape)
    {
        for (int i = 0; i < directions.Length; i++)
        {
            var way = directions[i];
            var next = directions[(i + 1) % 4];
            bool isOpen = (shape & 1 << i) != 0;
            bool isNextOpen = (shape & 1 << (i + 1) % 4) != 0;
            int corner = isOpen || isNextOpen ? Edge : Edge - 11;
            yield return ((way.X + next.X) * corner, (way.Y + next.Y) * corner);
            if (isOpen) continue;
            for (int along = -28; along <= 28; along += 28) yield return (way.X * Edge + way.Y * along, way.Y * Edge + way.X * along);
        }
    }

    static string Stone(int x, int y)
    {
        // No two neighbours are alike.
        int odd = (x * 7 + y * 13 & 3) - 1;
        return $"""
            <ellipse cx='{x}' cy='{y + 3}' rx='{12 + odd}' ry='{11 - odd}' fill='#54405E'/>
            <ellipse cx='{x}' cy='{y}' rx='{12 + odd}' ry='{10 - odd}' fill='#BFA9BE'/>
            <ellipse cx='{x - 2}' cy='{y - 3}' rx='{8 + odd}' ry='{5 - odd}' fill='#F6E4D6'/>
            """;
    }
}
