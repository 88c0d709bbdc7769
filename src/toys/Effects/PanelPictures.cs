namespace Toybox.Toys.Effects;

/// <summary>Textures of a <see cref="LaunchPanel"/>: its dot-matrix screen and its button.</summary>
static class PanelPictures
{
    /// <summary>Width of the screen, in dots.</summary>
    const int Columns = 14;

    /// <summary>Height of the screen, in dots.</summary>
    const int Height = 11;

    /// <summary>Width and height of a dot, in pixels.</summary>
    const int DotPixels = 20;

    static readonly Dictionary<char, Colour> dots = new()
    {
        ['.'] = new(0x10244A), ['#'] = new(0x7DF28B), ['w'] = new(0xF4F8FF), ['r'] = new(0xFF6A2B), ['o'] = new(0x2C8CE0),
        ['y'] = new(0xFFD23A), ['*'] = new(0x5C7CC0),
    };

    /// <summary>Pictures of the countdown, from 5 down to 1.</summary>
    public static readonly Texture[] Countdown =
    [
        CreateDigit("######", "##....", "#####.", "....##", "....##", "##..##", ".####."),
        CreateDigit("...##.", "..###.", ".####.", "##.##.", "######", "...##.", "...##."),
        CreateDigit(".####.", "##..##", "....##", "..###.", "....##", "##..##", ".####."),
        CreateDigit(".####.", "##..##", "....##", "...##.", "..##..", ".##...", "######"),
        CreateDigit("..##..", ".###..", "..##..", "..##..", "..##..", "..##..", ".####."),
    ];

    /// <summary>Frames of a looping animation in which a rocket takes off.</summary>
    public static readonly Texture[] Launch = [.. Enumerable.Range(0, 8).Select(static step =>
        CreateScreen((5, 4 - Math.Max(step - 1, 0) * 2,
            ["..r..", ".www.", ".wow.", ".www.", "rwwwr", "r.y.r", step % 2 == 0 ? "..y.." : ".yry."])))];

    public static readonly Texture ButtonDisabled = CreateButton(0x8E6A70, 0xA98488, lamp: 0x5A5F78, height: 26);
    public static readonly Texture ButtonPressed = CreateButton(0xC92A20, 0xE0483C, lamp: 0xFFD23A, height: 6);
    public static readonly Texture ButtonRaised = CreateButton(0xF23A2C, 0xFF7A68, lamp: 0xFFF3B0, height: 52);
    public static readonly Texture ButtonEnabled = CreateButton(0xE8382B, 0xFF6A58, lamp: 0x7A6A50, height: 34);
    public static readonly Texture ButtonFlashedWithLights = CreateButton(0xFF5242, 0xFF9A88, lamp: 0xFFE64A, height: 38);

    static Texture CreateDigit(params string[] rows) => CreateScreen((4, 2, rows));

    /// <summary>Draws a pattern of dots on the screen. The background shows a few stars.</summary>
    static Texture CreateScreen((int X, int Y, string[] Rows) drawn)
    {
        var pixels = new byte[Columns * Height * DotPixels * DotPixels * 4];
        for (int y = 0; y < Height * DotPixels; y++)
            for (int x = 0; x < Columns * DotPixels; x++)
            {
                var colour = ColourAt(x / DotPixels, y / DotPixels);
                // Dark lines between the dots.
                if (x % DotPixels == 0 || y % DotPixels == 0) colour = colour.Mix(dots['.'], .35f);
                ((ReadOnlySpan<byte>)[colour.Red, colour.Green, colour.Blue, 255]).CopyTo(pixels.AsSpan((y * Columns * DotPixels + x) * 4));
            }
        return Texture.FromPixels(Columns * DotPixels, Height * DotPixels, pixels);

        Colour ColourAt(int x, int y)
        {
            int row = y - drawn.Y;
            int column = x - drawn.X;
            bool isDrawn = row >= 0 && row < drawn.Rows.Length && column >= 0 && column < drawn.Rows[row].Length;
            char dot = isDrawn ? drawn.Rows[row][column] : '.';
            return dots[dot == '.' && (x * 7 + y * 5) % 23 == 0 ? '*' : dot];
        }
    }

    // Draws a dome-shaped button on a ring with eight lamps.
    static Texture CreateButton(int colour, int light, int lamp, int height)
    {
        var lamps = string.Concat(Angle.Directions(8).Select(direction =>
        {
            float x = 150 + 126 * direction.X;
            float y = 186 + 98 * direction.Y;
            return FormattableString.Invariant($"<circle cx='{x:0}' cy='{y:0}' r='11' fill='#{lamp:X6}'/>");
        }));
        return Texture.FromSvg($"""
            <svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 300 300'>
            <ellipse cx='150' cy='196' rx='146' ry='100' fill='#2B3350'/><ellipse cx='150' cy='184' rx='146' ry='116' fill='#5A6488'/>{lamps}
            <ellipse cx='150' cy='186' rx='104' ry='80' fill='#2B3350'/>
            <path d='M50 {180 - height} V182 A100 76 0 0 0 250 182 V{180 - height} Z' fill='#{colour:X6}'/>
            <ellipse cx='150' cy='{180 - height}' rx='100' ry='76' fill='#{light:X6}'/>
            <ellipse cx='124' cy='{150 - height}' rx='42' ry='20' fill='#FFFFFF' opacity='.45'/></svg>
            """, 300, 300);
    }
}
