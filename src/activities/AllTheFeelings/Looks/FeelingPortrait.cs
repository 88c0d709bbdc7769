namespace Mobbi.FeelingGood;

/// <summary>Creates the signpost's portraits: a texture for each feeling, of a head with the matching facial expression.</summary>
static class FeelingPortrait
{
    public static Texture Create(Face face, Colour skinColour) => Texture.FromSvg($"""
        <svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 120 120'>
        <g fill='{ToHex(skinColour)}'><circle cx='9' cy='66' r='9'/><circle cx='111' cy='66' r='9'/>
        <path d='M60 12 C96 12 109 36 109 64 C109 94 92 110 60 110 C28 110 11 94 11 64 C11 36 24 12 60 12Z'/></g>
        <svg x='17' y='16' width='86' height='86' viewBox='0 0 100 100'>{FaceSheet.GetSvg(face)}</svg>
        <ellipse cx='60' cy='69' rx='6.5' ry='5.5' fill='{ToHex(skinColour.Mix(Palette.Poppy, .14f))}'/>
        </svg>
        """, width: 512, height: 512);

    /// <summary>Converts a colour to a hexadecimal SVG colour, such as "#ffd45c".</summary>
    public static string ToHex(Colour colour) => $"#{colour.Red:x2}{colour.Green:x2}{colour.Blue:x2}";
}
