namespace Toybox.Toys.Effects;

/// <summary>Textures of a <see cref="LaunchPanel"/>: its dot-matrix screen and its button.</summary>
static class PanelPictures
{
    /// <summary>Width of the launch panel's dot-matrix screen, in dots.</summary>
    const int Columns = 14;

    /// <summary>Height of the launch panel's dot-matrix screen, in dots.</summary>
    const int Rows = 11;

    /// <summary>Width and height of a dot on the launch panel's screen, in pixels.</summary>
    const int DotPixels = 20;

    const int ButtonSize = 300;
    const int CentreX = ButtonSize / 2;

    // Y coordinate of the centre of the ring around the button.
    const int RingY = 186;

    static readonly Dictionary<char, Colour> dotColours = new()
    {
        ['.'] = new(0x10244A),
        ['#'] = new(0x7DF28B),
        ['w'] = new(0xF4F8FF),
        ['r'] = new(0xFF6A2B),
        ['o'] = new(0x2C8CE0),
        ['y'] = new(0xFFD23A),
        ['*'] = new(0x5C7CC0),
    };

    /// <summary>Textures of the countdown's numbers, from 5 down to 1.</summary>
    public static readonly Texture[] Countdown =
    [
        CreateDigit("######", "##....", "#####.", "....##", "....##", "##..##", ".####."),
        CreateDigit("...##.", "..###.", ".####.", "##.##.", "######", "...##.", "...##."),
        CreateDigit(".####.", "##..##", "....##", "..###.", "....##", "##..##", ".####."),
        CreateDigit(".####.", "##..##", "....##", "...##.", "..##..", ".##...", "######"),
        CreateDigit("..##..", ".###..", "..##..", "..##..", "..##..", "..##..", ".####."),
    ];

    /// <summary>Textures of the launch animation, a loop in which a rocket takes off.</summary>
    public static readonly Texture[] Launch = [.. Enumerable.Range(0, 8).Select(CreateLaunchFrame)];

    public static readonly Texture ButtonDisabled = CreateButton(height: 26, sideRgb: 0x8E6A70, topRgb: 0xA98488, lampRgb: 0x5A5F78);
    public static readonly Texture ButtonPressed = CreateButton(height: 6, sideRgb: 0xC92A20, topRgb: 0xE0483C, lampRgb: 0xFFD23A);
    public static readonly Texture ButtonRaised = CreateButton(height: 52, sideRgb: 0xF23A2C, topRgb: 0xFF7A68, lampRgb: 0xFFF3B0);
    public static readonly Texture ButtonEnabled = CreateButton(height: 34, sideRgb: 0xE8382B, topRgb: 0xFF6A58, lampRgb: 0x7A6A50);
    public static readonly Texture ButtonFlashedWithLights =
        CreateButton(height: 38, sideRgb: 0xFF5242, topRgb: 0xFF9A88, lampRgb: 0xFFE64A);

    static Texture CreateDigit(params string[] pattern) => CreateScreen(left: 4, top: 2, pattern);

    /// <summary>
    /// Draws a frame of the launch animation: the rocket, which rises from the second frame on, above a flickering flame.
    /// </summary>
    static Texture CreateLaunchFrame(int frame)
    {
        string flame = frame % 2 == 0 ? "..y.." : ".yry.";
        int climbedRows = 2 * Math.Max(frame - 1, 0);
        return CreateScreen(left: 5, top: 4 - climbedRows, ["..r..", ".www.", ".wow.", ".www.", "rwwwr", "r.y.r", flame]);
    }

    /// <summary>Draws a pattern of dots on the launch panel's screen. The background shows a few stars.</summary>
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
            var colour = dotColours[GetDot(x / DotPixels, y / DotPixels)];
            bool isBetweenDots = x % DotPixels == 0 || y % DotPixels == 0;
            return isBetweenDots ? colour.Mix(dotColours['.'], .35f) : colour;
        }

        char GetDot(int column, int row)
        {
            int patternRow = row - top;
            int patternColumn = column - left;
            bool isInPattern = patternRow >= 0 && patternRow < pattern.Length
                && patternColumn >= 0 && patternColumn < pattern[patternRow].Length;
            char dot = isInPattern ? pattern[patternRow][patternColumn] : '.';
            bool isStar = dot == '.' && (column * 7 + row * 5) % 23 == 0;
            return isStar ? '*' : dot;
        }
    }

    /// <summary>Draws the dome-shaped launch button on a ring with eight lamps.</summary>
    /// <param name="height">Height of the button above the ring, in pixels.</param>
    static Texture CreateButton(int height, int sideRgb, int topRgb, int lampRgb)
    {
        const string DarkMetal = "#2B3350", LightMetal = "#5A6488";
        const int ButtonBottom = 182, ButtonRadiusX = 100, ButtonRadiusY = 76;
        int top = 180 - height;
        string lamps = string.Concat(Angle.Directions(8).Select(DrawLamp));
        string side = $"M{CentreX - ButtonRadiusX} {top} V{ButtonBottom} "
            + $"A{ButtonRadiusX} {ButtonRadiusY} 0 0 0 {CentreX + ButtonRadiusX} {ButtonBottom} V{top} Z";
        return Texture.FromSvg($"""
            <svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 {ButtonSize} {ButtonSize}'>
            <ellipse cx='{CentreX}' cy='196' rx='146' ry='100' fill='{DarkMetal}'/>
            <ellipse cx='{CentreX}' cy='184' rx='146' ry='116' fill='{LightMetal}'/>{lamps}
            <ellipse cx='{CentreX}' cy='{RingY}' rx='104' ry='80' fill='{DarkMetal}'/>
            <path d='{side}' fill='#{sideRgb:X6}'/>
            <ellipse cx='{CentreX}' cy='{top}' rx='{ButtonRadiusX}' ry='{ButtonRadiusY}' fill='#{topRgb:X6}'/>
            <ellipse cx='{CentreX - 26}' cy='{top - 30}' rx='42' ry='20' fill='#FFFFFF' opacity='.45'/></svg>
            """, ButtonSize, ButtonSize);

        string DrawLamp(Vector2 direction)
        {
            float x = CentreX + 126 * direction.X;
            float y = RingY + 98 * direction.Y;
            return FormattableString.Invariant($"<circle cx='{x:0}' cy='{y:0}' r='11' fill='#{lampRgb:X6}'/>");
        }
    }
}
