namespace Mobbi.OnTheRoad;

/// <summary>Textures of road sections in top view, used as map stickers.</summary>
static class RoadPieces
{
    public static Texture Straight { get; } = Draw("M6 64 H122");

    public static Texture Bend { get; } = Draw("M6 42 C60 42 86 68 86 122");

    // Draws the texture of a road section along an SVG path.
    static Texture Draw(string path) => Texture.FromSvg($"""
        <svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 128 128' fill='none'>
        <path d='{path}' stroke='#fff' stroke-width='62'/><path d='{path}' stroke='#5f6478' stroke-width='54'/>
        <path d='{path}' stroke='#fff' stroke-width='46'/><path d='{path}' stroke='#6f758c' stroke-width='41'/>
        <path d='{path}' stroke='#ffd23e' stroke-width='5' stroke-dasharray='15 11'/></svg>
        """, width: 320, height: 320);
}
