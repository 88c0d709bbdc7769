using System.Globalization;
using System.Text;

namespace Mobbi.FeelingGood;

/// <summary>Painted stage backdrop in the colours of a feeling, with a repeating motif.</summary>
/// <param name="GroundColour">Background colour behind the motifs. Both colours are drawn slightly paler.</param>
/// <param name="MotifSvg">SVG of the motif, centred on 0, 0 and about 80 units wide. "{motif}" stands for the motif colour, and "{ground}"
/// for the ground colour.</param>
/// <param name="IsUpright">Whether all motifs stand upright. Otherwise, each motif is rotated differently.</param>
/// <param name="HasRays">Whether rays of light spread out behind the figure.</param>
sealed record FeelingBackdrop(uint GroundColour, uint MotifColour, string MotifSvg, bool IsUpright = false, bool HasRays = false)
{
    const int Width = 1280;
    const int Height = 640;

    public static readonly FeelingBackdrop Sun = new(GroundColour: 0xFFD45C, MotifColour: 0xFFE89A, HasRays: true, MotifSvg:
        "<circle r='20' fill='{motif}'/>"
        + "<path d='M0 -42 V-28 M0 42 V28 M-42 0 H-28 M42 0 H28 M-30 -30 L-20 -20 M30 30 L20 20 M-30 30 L-20 20 "
        + "M30 -30 L20 -20' stroke='{motif}' stroke-width='9' stroke-linecap='round'/>");

    public static readonly FeelingBackdrop Rain = new(GroundColour: 0x7F9CC6, MotifColour: 0x9DB6D8, IsUpright: true, MotifSvg:
        "<path d='M0 -40 C10 -14 24 0 24 16 A24 24 0 0 1 -24 16 C-24 0 -10 -14 0 -40Z' fill='{motif}'/>");

    public static readonly FeelingBackdrop Balloons = new(GroundColour: 0xFFA860, MotifColour: 0xFFC48E, IsUpright: true, MotifSvg:
        "<path d='M0 34 Q-8 48 0 62' fill='none' stroke='{motif}' stroke-width='4'/>"
        + "<path d='M0 -42 C30 -42 32 -4 6 28 L10 36 H-10 L-6 28 C-32 -4 -30 -42 0 -42Z' fill='{motif}'/>");

    public static readonly FeelingBackdrop Flames = new(GroundColour: 0xD95A4A, MotifColour: 0xEC8462, IsUpright: true, MotifSvg:
        "<path d='M0 42 C-34 42 -34 6 -12 -12 C-12 4 -4 4 0 -42 C20 -22 34 0 30 18 C28 34 18 42 0 42Z' fill='{motif}'/>");

    public static readonly FeelingBackdrop Burst = new(GroundColour: 0xB4DC5C, MotifColour: 0xCDEB8A, HasRays: true, MotifSvg:
        "<path d='M0 -46 L10 -16 L38 -30 L20 -4 L46 10 L16 14 L18 44 L-2 22 L-24 42 L-18 12 L-46 6 L-20 -6 L-34 -34 "
        + "L-8 -18Z' fill='{motif}'/>");

    public static readonly FeelingBackdrop Hearts = new(GroundColour: 0xF794B4, MotifColour: 0xFBB7CD, MotifSvg:
        "<path d='M0 38 C-60 0 -42 -40 -18 -36 Q-4 -34 0 -18 Q4 -34 18 -36 C42 -40 60 0 0 38Z' fill='{motif}'/>");

    public static readonly FeelingBackdrop Ghosts = new(GroundColour: 0x7C68AC, MotifColour: 0x9886C4, IsUpright: true, MotifSvg:
        "<path d='M-30 40 V-8 A30 32 0 0 1 30 -8 V40 Q22 28 15 40 Q8 28 0 40 Q-8 28 -15 40 Q-22 28 -30 40Z' fill='{motif}'/>"
        + "<g fill='{ground}'>"
        + "<circle cx='-11' cy='-8' r='6'/>"
        + "<circle cx='11' cy='-8' r='6'/>"
        + "</g>");

    public static readonly FeelingBackdrop Night = new(GroundColour: 0x46549C, MotifColour: 0x8C98D4, IsUpright: true, MotifSvg:
        "<path d='M14 -38 A38 38 0 1 0 34 24 A32 32 0 0 1 14 -38Z' fill='{motif}'/>");

    public static readonly FeelingBackdrop Puddles = new(GroundColour: 0x62B4C8, MotifColour: 0x88CCDA, IsUpright: true, MotifSvg:
        "<path d='M-44 0 Q-33 -16 -22 0 T0 0 T22 0 T44 0' fill='none' stroke='{motif}' stroke-width='11' "
        + "stroke-linecap='round'/>");

    public static readonly FeelingBackdrop Beach = new(GroundColour: 0x36B6B0, MotifColour: 0x66CEC4, IsUpright: true, MotifSvg:
        "<path d='M-4 44 Q6 12 0 -12' fill='none' stroke='{motif}' stroke-width='9' stroke-linecap='round'/>"
        + "<path d='M0 -12 Q-18 -38 -44 -14 Q-20 -22 0 -12 Q-32 -14 -34 14 Q-18 -8 0 -12 Q18 -38 44 -14 Q20 -22 0 -12 "
        + "Q32 -14 34 14 Q18 -8 0 -12Z' fill='{motif}'/>");

    public static readonly FeelingBackdrop Wobbles = new(GroundColour: 0x9CB868, MotifColour: 0xB6CC86, MotifSvg:
        "<path d='M-34 6 C-44 -26 -12 -42 4 -28 C24 -44 46 -16 32 4 C46 28 16 44 0 30 C-20 44 -42 30 -34 6Z' fill='{motif}'/>");

    public static readonly FeelingBackdrop Clouds = new(GroundColour: 0xB0B6E4, MotifColour: 0xCBD0F0, IsUpright: true, MotifSvg:
        "<path d='M-30 22 A18 18 0 0 1 -28 -12 A22 22 0 0 1 10 -20 A20 20 0 0 1 36 8 A15 15 0 0 1 26 22Z' fill='{motif}'/>");

    public static readonly FeelingBackdrop Spirals = new(GroundColour: 0xE06CB0, MotifColour: 0xEC94C8, MotifSvg:
        "<path d='M0 0 a7 7 0 0 1 14 0 a16 16 0 0 1 -32 0 a25 25 0 0 1 50 0 a34 34 0 0 1 -68 0' fill='none' stroke='{motif}' "
        + "stroke-width='9' stroke-linecap='round'/>");

    public static readonly FeelingBackdrop Cherries = new(GroundColour: 0xF0C8A0, MotifColour: 0xE89888, IsUpright: true, MotifSvg:
        "<path d='M-18 12 Q-8 -22 16 -38 Q12 -10 20 16' fill='none' stroke='{motif}' stroke-width='5'/>"
        + "<circle cx='-18' cy='22' r='17' fill='{motif}'/>"
        + "<circle cx='21' cy='26' r='17' fill='{motif}'/>");

    public static readonly FeelingBackdrop Notes = new(GroundColour: 0xF2806E, MotifColour: 0xF8A494, MotifSvg:
        "<path d='M-14 26 V-30 L26 -38 V18' fill='none' stroke='{motif}' stroke-width='9'/>"
        + "<ellipse cx='-24' cy='28' rx='15' ry='11' fill='{motif}'/>"
        + "<ellipse cx='16' cy='20' rx='15' ry='11' fill='{motif}'/>");

    public static readonly FeelingBackdrop Leaves = new(GroundColour: 0xC98C9C, MotifColour: 0xDAA8B4, MotifSvg:
        "<path d='M0 42 C-34 14 -28 -22 0 -42 C28 -22 34 14 0 42Z' fill='{motif}'/>"
        + "<path d='M0 40 V-20' stroke='{ground}' stroke-width='5'/>");

    public Texture Draw() => Texture.FromSvg(ToSvg(), Width, Height);

    // Returns a slightly paler colour in hexadecimal notation, so that the figure stands out against the backdrop.
    static string Lighten(uint colour) => FeelingPortrait.ToHex(new Colour(colour).Mix(Palette.Milk, .2f));

    string ToSvg()
    {
        string groundColour = Lighten(GroundColour);
        string motifColour = Lighten(MotifColour);
        string motif = MotifSvg.Replace("{motif}", motifColour).Replace("{ground}", groundColour);
        var svg = new StringBuilder($"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 {Width} {Height}'>")
            .Append($"<rect width='{Width}' height='{Height}' fill='{groundColour}'/>");
        if (HasRays) AppendRays(svg, motifColour);
        AppendMotifs(svg, motif);
        return svg.Append("</svg>").ToString();
    }

    static void AppendRays(StringBuilder svg, string colour)
    {
        const int Rays = 18;
        for (int i = 0; i < Rays; i++)
            svg.Append(CultureInfo.InvariantCulture,
                $"<path d='M0 0 L-80 -1000 H80Z' fill='{colour}' opacity='.35' transform='translate(660 330) rotate({i * 360 / Rays})'/>");
    }

    // Adds the backdrop's motifs in varying sizes and angles. Their sequence repeats, but looks random.
    void AppendMotifs(StringBuilder svg, string motif)
    {
        const int Rows = 4;
        const int Columns = 7;
        const int Variants = 11;
        for (int row = 0; row < Rows; row++)
            for (int column = -1; column <= Columns; column++)
            {
                int variant = (row * 5 + column * 7 + 20) % Variants;
                float x = (column + .5f * (row % 2) + .5f) * Width / Columns;
                float y = (row + .5f) * Height / Rows;
                int angle = IsUpright ? 0 : variant * 33;
                float scale = .85f + .05f * variant;
                svg.Append(CultureInfo.InvariantCulture, $"<g transform='translate({x} {y}) rotate({angle}) scale({scale})'>{motif}</g>");
            }
    }
}
