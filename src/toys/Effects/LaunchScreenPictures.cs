namespace Toybox.Toys.Effects;

/// <summary>Textures for the dot-matrix screen of a <see cref="LaunchPanel"/>.</summary>
static class LaunchScreenPictures
{
    /// <summary>Width of the dot-matrix screen, in dots.</summary>
    const int Columns = 14;

    /// <summary>Height of the dot-matrix screen, in dots.</summary>
    const int Rows = 11;

    /// <summary>Width and height of a dot, in pixels.</summary>
    const int DotPixels = 20;

    // Characters in a dot pattern. All other characters stand for colours.
    const char DarkDot = '.';
    const char Star = '*';

    /// <summary>Countdown numbers, from 5 down to 1.</summary>
    public static readonly Texture[] Countdown =
    [
        CreateDigit("######", "##....", "#####.", "....##", "....##", "##..##", ".####."),
        CreateDigit("...##.", "..###.", ".####.", "##.##.", "######", "...##.", "...##."),
        CreateDigit(".####.", "##..##", "....##", "..###.", "....##", "##..##", ".####."),
        CreateDigit(".####.", "##..##", "....##", "...##.", "..##..", ".##...", "######"),
        CreateDigit("..##..", ".###..", "..##..", "..##..", "..##..", "..##..", ".####."),
    ];

    /// <summary>Frames of the lift-off animation, which loops.</summary>
    public static readonly Texture[] Launch = [.. Enumerable.Range(0, 8).Select(CreateLaunchFrame)];

    static Texture CreateDigit(params string[] pattern) => CreateScreen(left: 4, top: 2, pattern);

    /// <summary>
    /// Draws a frame of the lift-off animation: a rocket above a flickering flame. The rocket rises from the second frame on.
    /// </summary>
    static Texture CreateLaunchFrame(int frame)
    {
        string flame = frame % 2 == 0 ? "..y.." : ".yry.";
        int climbedRows = 2 * Math.Max(frame - 1, 0);
        return CreateScreen(left: 5, top: 4 - climbedRows, ["..r..", ".www.", ".wow.", ".www.", "rwwwr", "r.y.r", flame]);
    }

    static Colour GetDotColour(char dot) => dot switch
    {
        DarkDot => new(0x10244A),
        Star => new(0x5C7CC0),
        '#' => new(0x7DF28B),
        'w' => new(0xF4F8FF),
        'r' => new(0xFF6A2B),
        'o' => new(0x2C8CE0),
        'y' => new(0xFFD23A),
        _ => throw new ArgumentOutOfRangeException(nameof(dot), dot, message: null),
    };

    // Returns whether a dot of the background is a star. The stars are irregularly distributed.
    static bool IsStar(int column, int row) => (column * 7 + row * 5) % 23 == 0;

    /// <summary>Draws a dot pattern on a background with a few stars.</summary>
    static Texture CreateScreen(int left, int top, string[] pattern)
    {
        const int Width = Columns * DotPixels;
        const int Height = Rows * DotPixels;
        const int BytesPerPixel = 4;
        var pixels = new byte[Width * Height * BytesPerPixel];
        for (int y = 0; y < Height; y++)
            for (int x = 0; x < Width; x++)
                WritePixel(pixels.AsSpan((y * Width + x) * BytesPerPixel), GetColour(x, y));
        return Texture.FromPixels(Width, Height, pixels);

        static void WritePixel(Span<byte> pixel, Colour colour)
        {
            pixel[0] = colour.Red;
            pixel[1] = colour.Green;
            pixel[2] = colour.Blue;
            pixel[3] = byte.MaxValue;
        }

        Colour GetColour(int x, int y)
        {
            var colour = GetDotColour(GetDot(x / DotPixels, y / DotPixels));
            bool isBetweenDots = x % DotPixels == 0 || y % DotPixels == 0;
            return isBetweenDots ? colour.Mix(GetDotColour(DarkDot), .35f) : colour;
        }

        char GetDot(int column, int row)
        {
            int patternRow = row - top;
            int patternColumn = column - left;
            bool isInPattern = patternRow >= 0 && patternRow < pattern.Length
                && patternColumn >= 0 && patternColumn < pattern[patternRow].Length;
            char dot = isInPattern ? pattern[patternRow][patternColumn] : DarkDot;
            return dot == DarkDot && IsStar(column, row) ? Star : dot;
        }
    }
}
