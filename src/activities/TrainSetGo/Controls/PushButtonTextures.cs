namespace Mobbi.TrainSetGo;

/// <summary>Textures of a driving button: released, pressed and glowing.</summary>
sealed record PushButtonTextures(Texture Up, Texture Down, Texture Glowing)
{
    // Y coordinate of the button's base in the SVG image, which is 100 units wide.
    const int BaseY = 55;

    // Height of the button above its base, in SVG units.
    const int RaisedHeight = 10;
    const int PushedHeight = 2;

    const int BodyRadius = 39;

    /// <summary>Texture of the recess around a button in the driving panel.</summary>
    public static Texture Hole { get; } = RenderSvg(HoleSvg);

    static string HoleSvg =>
        $"""<circle cx="50" cy="{BaseY}" r="43" fill="#ea9a19"/><circle cx="50" cy="{BaseY + 3}" r="{BodyRadius}" fill="#f8b826"/>""";

    /// <summary>Creates the textures of a driving button in the given colour.</summary>
    /// <param name="iconPath">SVG path data of the icon, centred at (0, 0) with a maximum radius of 25 units.</param>
    public static PushButtonTextures Create(Colour colour, string iconPath) => new(
        RenderSvg(HoleSvg + CreateBodySvg(colour, iconPath, RaisedHeight)),
        RenderSvg(HoleSvg + CreateBodySvg(colour.Mix(Palette.Night, .16f), iconPath, PushedHeight)),
        RenderSvg("""<circle cx="50" cy="50" r="48" fill="#fff"/>"""
            + CreateBodySvg(colour.Mix(Palette.Milk, .2f), iconPath, RaisedHeight)));

    static Texture RenderSvg(string content) =>
        Texture.FromSvg($"""<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100">{content}</svg>""", width: 320, height: 320);

    static string ToHex(Colour colour) => $"#{colour.Red:x2}{colour.Green:x2}{colour.Blue:x2}";

    static string CreateBodySvg(Colour colour, string iconPath, int height)
    {
        string dark = ToHex(colour.Mix(Palette.Night, .42f));
        int top = BaseY - height;
        return $"""
            <circle cx="50" cy="{BaseY}" r="{BodyRadius}" fill="{dark}"/><rect x="11" y="{top}" width="78" height="{height}" fill="{dark}"/>
            <circle cx="50" cy="{top}" r="{BodyRadius}" fill="{ToHex(colour)}"/>
            <path d="M19 {top - 14} A34 34 0 0 1 36 {top - 31}" fill="none"
            stroke="#fff" stroke-opacity=".5" stroke-width="3" stroke-linecap="round"/>
            <g transform="translate(50 {top})" fill-rule="evenodd" stroke-width="2.4" stroke-linejoin="round">
            <path d="{iconPath}" transform="translate(0 1.6)" fill="{dark}" stroke="{dark}"/>
            <path d="{iconPath}" fill="#fff" stroke="#fff"/></g>
            """;
    }
}
