/*
 * Holds the light for four times of the day and paints skies to match. Paint puts an SVG text
 * together from a mood's three sky colours, adds a glow and stars if asked, and hands it to
 * Picture.Svg. Colours go through Hex and fractions through Text, so the markup comes out the same
 * under any system language.
 */
using System.Globalization;

namespace Toybox.Examples;

/// <summary>The light of each time of the day, and the sky that belongs to it.</summary>
static class DayMoods
{
    /// <summary>
    /// Each with makes a changed copy and leaves the preset alone. Night starts from Moods.Evening,
    /// not from the Evening declared here.
    /// </summary>
    public static readonly Mood
        Morning = Moods.Day with
        {
            SunWay = Vector3.Normalize(new(-.85f, .5f, -.5f)), SunLight = new(1.1f, .84f, .62f), SkyLight = new(.40f, .43f, .58f),
            SkyTop = new(0x7CC4EE), SkyMiddle = new(0xFFD9C4), SkyLow = new(0xFFF0C8), Haze = new(0xF6DCC8),
        },
        Noon = Moods.Day,
        Evening = Moods.Dusk,
        Night = Moods.Evening with
        {
            SunWay = Vector3.Normalize(new(.45f, .8f, -.7f)), SunLight = new(.22f, .28f, .5f), SkyLight = new(.11f, .15f, .33f),
            SideLight = new(.11f, .13f, .28f),
            FloorLight = new(.1f, .09f, .12f),
            SkyTop = new(0x131C46), SkyMiddle = new(0x27356F), SkyLow = new(0x4B5A9C), Haze = new(0x36447F),
        };

    /// <summary>A painted sky: three colours, a soft light where the sun stands, and stars after dark.</summary>
    /// <param name="light">Where the light is, as shares from the upper left; none without.</param>
    public static Picture Paint(Mood mood, Vector2? light = null, Colour? glow = null, int stars = 0)
    {
        // The fixed seed gives the same stars at each call, as long as the numbers are drawn in
        // the same order.
        var random = new Random(7);
        // Without a light the gradient g is not written, and the rectangle that refers to it is
        // left out below as well.
        string ink = Hex(glow ?? new(0xFFF6D8)), shine = light is { } at
            ? Text($"<radialGradient id='g' cx='{at.X}' cy='{at.Y}' r='.2'><stop offset='0' stop-color='{ink}' stop-opacity='.9'/>")
                + $"<stop offset='1' stop-color='{ink}' stop-opacity='0'/></radialGradient>" : "";
        // Stars lie at heights from 160 to 290, about where the sky changes colour: its stops fall
        // at 164, 230 and 297 of 512.
        string dots = string.Concat(Enumerable.Range(0, stars).Select(_ =>
            Text($"<circle cx='{random.NextSingle() * 1024}' cy='{160 + random.NextSingle() * 130}' r='{.7f + random.NextSingle() * 1.5f}'")
                + Text($" fill='#fffbe8' opacity='{.35f + random.NextSingle() * .6f}'/>")));
        return Picture.Svg($"""
            <svg xmlns='http://www.w3.org/2000/svg' width='1024' height='512' viewBox='0 0 1024 512'>
            <linearGradient id='s' x1='0' y1='0' x2='0' y2='1'><stop offset='.32' stop-color='{Hex(mood.SkyTop)}'/>
            <stop offset='.45' stop-color='{Hex(mood.SkyMiddle)}'/><stop offset='.58' stop-color='{Hex(mood.SkyLow)}'/></linearGradient>{shine}
            <rect width='1024' height='512' fill='url(#s)'/>{dots}{(light is null ? "" : "<rect width='1024' height='512' fill='url(#g)'/>")}</svg>
            """, 1024, 512);
    }

    static string Hex(Colour colour) => $"#{colour.Red:X2}{colour.Green:X2}{colour.Blue:X2}";

    /// <summary>
    /// Taking a FormattableString leaves the numbers unformatted until here. With a decimal comma,
    /// .5 would become 0,5 and spoil the SVG attributes.
    /// </summary>
    static string Text(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);
}
