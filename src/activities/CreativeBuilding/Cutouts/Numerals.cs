namespace Mobbi.CreativeBuilding.Models;

/// <summary>Shapes of the numbers 1 to 10 for badges on brick models, 6 drawing units high and centred on the origin.</summary>
static class Numerals
{
    /// <summary>SVG paths of the numbers 1 to 10, in order.</summary>
    static readonly string[] strokes =
    [
        "M-1.3 1.6L.4 2.9V-2.9",
        "M-1.8 1.6C-1.4 3.6 2 3.4 1.8 1.2Q1.6 0-1.8-2.8H1.9",
        "M-1.6 2.2C0 3.9 3.4 1.6-.1.2C3.6-.6 1 -4.4-1.8-2.1",
        "M.9-2.9V2.9L-2.2-1.2H2.1",
        "M1.6 2.8H-1.2L-1.5.3C3 1.8 2.8-4.6-1.8-2.3",
        "M1.2 2.8C-2.8 2.6-2.4-2.9 0-2.9C2.6-2.9 2.6 2-1.7-.3",
        "M-1.9 2.8H1.9L-.6-2.9",
        "M0 .3C-2.6 1-1.6 2.9 0 2.9C1.6 2.9 2.6 1 0 .3C-3-.6-1.8-2.9 0-2.9C1.8-2.9 3-.6 0 .3",
        "M-1.2-2.8C2.8-2.6 2.4 2.9 0 2.9C-2.6 2.9-2.6-2 1.7.3",
        "M-4 1.6L-2.4 2.9V-2.9M2 2.9C-.4 2.9-.4-2.9 2-2.9C4.4-2.9 4.4 2.9 2 2.9",
    ];

    public static FlatShape CreateNumeral(int number) => FlatShapes.Stroke(.9f, strokes[number - 1]);
}
