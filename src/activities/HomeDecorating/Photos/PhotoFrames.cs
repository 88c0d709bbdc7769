namespace Mobbi.HomeDecorating;

/// <summary>Creates textures of photo frames, including the background of the photo inside.</summary>
static class PhotoFrames
{
    static readonly string[] colours = ["#c98a4b", "#fffaf0", "#d6584a", "#3f7fc4", "#e8b23c", "#5f9e63"];

    /// <summary>
    /// Creates the texture of a photo frame with a background inside. Every third frame is round, and the frame colours repeat in a cycle.
    /// </summary>
    /// <param name="index">Zero-based index of the photo, which determines the shape and colour of its frame.</param>
    public static Texture CreateTexture(int index, PhotoBackground background)
    {
        bool isRound = index % 3 == 2;
        string colour = colours[index % colours.Length];
        string shadow = DrawShape(inset: 9, "fill='#4a2c14' opacity='.26'");
        string frame = DrawShape(inset: 8, $"fill='{colour}'");
        string shine = DrawShape(inset: 13, "fill='none' stroke='#fff' stroke-opacity='.35' stroke-width='5'");
        string innerShadow = DrawShape(inset: 32, "fill='#5a3a20' fill-opacity='.35'");
        string mount = DrawShape(inset: 35, "fill='#fffdf4'");
        string viewOutline = DrawShape(inset: 48, "");
        return Texture.FromSvg($"""
            <svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 320 320'>
            <g transform='translate(4 9)'>{shadow}</g>
            {frame}
            {shine}
            {innerShadow}
            {mount}
            <clipPath id='view'>{viewOutline}</clipPath>
            <g clip-path='url(#view)'>{PhotoBackgrounds.GetSvg(background)}</g>
            </svg>
            """, width: 320, height: 320);

        // Returns the outline of the photo frame as SVG, reduced by an inset on all sides.
        string DrawShape(int inset, string style)
        {
            if (isRound) return $"<circle cx='160' cy='160' r='{160 - inset}' {style}/>";
            int size = 320 - 2 * inset;
            int cornerRadius = Math.Max(6, 30 - inset / 2);
            return $"<rect x='{inset}' y='{inset}' width='{size}' height='{size}' rx='{cornerRadius}' {style}/>";
        }
    }
}
