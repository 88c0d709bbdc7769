namespace Toybox.Toys.Effects;

/// <summary>Textures for the states of a <see cref="LaunchPanel"/> button: a red dome on a ring with eight lamps.</summary>
static class LaunchButtonPictures
{
    const int Size = 300;
    const int CentreX = Size / 2;

    // Y coordinate of the centre of the ring around the button.
    const int RingY = 186;

    public static readonly Texture Disabled = Draw(height: 26, side: 0x8E6A70, top: 0xA98488, lamps: 0x5A5F78);
    public static readonly Texture Pressed = Draw(height: 6, side: 0xC92A20, top: 0xE0483C, lamps: 0xFFD23A);
    public static readonly Texture Raised = Draw(height: 52, side: 0xF23A2C, top: 0xFF7A68, lamps: 0xFFF3B0);
    public static readonly Texture Enabled = Draw(height: 34, side: 0xE8382B, top: 0xFF6A58, lamps: 0x7A6A50);
    public static readonly Texture Flashing = Draw(height: 38, side: 0xFF5242, top: 0xFF9A88, lamps: 0xFFE64A);

    /// <summary>Draws the launch button.</summary>
    /// <param name="height">Height of the dome above the ring, in pixels.</param>
    static Texture Draw(int height, int side, int top, int lamps) => Texture.FromSvg($"""
        <svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 {Size} {Size}'>
        {DrawRing(lamps)}
        {DrawDome(topY: 180 - height, side, top)}</svg>
        """, Size, Size);

    static string DrawRing(int lampColour)
    {
        const string DarkMetal = "#2B3350", LightMetal = "#5A6488";
        string lamps = string.Concat(Angle.Directions(8).Select(direction => DrawLamp(direction, lampColour)));
        return $"<ellipse cx='{CentreX}' cy='196' rx='146' ry='100' fill='{DarkMetal}'/>"
            + $"<ellipse cx='{CentreX}' cy='184' rx='146' ry='116' fill='{LightMetal}'/>{lamps}"
            + $"<ellipse cx='{CentreX}' cy='{RingY}' rx='104' ry='80' fill='{DarkMetal}'/>";
    }

    static string DrawLamp(Vector2 direction, int colour)
    {
        float x = CentreX + 126 * direction.X;
        float y = RingY + 98 * direction.Y;
        return FormattableString.Invariant($"<circle cx='{x:0}' cy='{y:0}' r='11' fill='#{colour:X6}'/>");
    }

    static string DrawDome(int topY, int sideColour, int topColour)
    {
        const int Bottom = 182, RadiusX = 100, RadiusY = 76;
        string side = $"M{CentreX - RadiusX} {topY} V{Bottom} A{RadiusX} {RadiusY} 0 0 0 {CentreX + RadiusX} {Bottom} V{topY} Z";
        return $"<path d='{side}' fill='#{sideColour:X6}'/>"
            + $"<ellipse cx='{CentreX}' cy='{topY}' rx='{RadiusX}' ry='{RadiusY}' fill='#{topColour:X6}'/>"
            + $"<ellipse cx='{CentreX - 26}' cy='{topY - 30}' rx='42' ry='20' fill='#FFFFFF' opacity='.45'/>";
    }
}
