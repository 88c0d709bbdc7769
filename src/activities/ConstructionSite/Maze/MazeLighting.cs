using System.Globalization;
using Toybox.Toys.Mazes;

namespace Mobbi.ConstructionSite;

/// <summary>Lighting of the maze, with textures for light and shadow on the ground.</summary>
static class MazeLighting
{
    /// <summary>Lighting of the maze: warm lamps from the upper left, with blue shadows.</summary>
    public static readonly LightingPreset Lighting = LightingPresets.Day with
    {
        SunDirection = Vector3.Normalize(new(-.5f, .9f, -.7f)),
        SunLight = new(1.4f, 1.02f, .62f),
        SkyLight = new(.36f, .36f, .6f),
        SideLight = new(.42f, .36f, .52f),
        GroundLight = new(.26f, .2f, .26f),
        LampLight = new(1.25f, .86f, .42f),
    };

    /// <summary>Headlight beam textures for the vehicles, including the shadow that the vehicle casts.</summary>
    public static MazeVehicleSprites Beams { get; } = new(
        Right: CreateBeamTexture("M72 66L128 40V100L72 74z", lampX: 72, lampY: 70),
        Up: CreateBeamTexture("M58 56L36 0H92L70 56z", lampX: 64, lampY: 56),
        Down: CreateBeamTexture("M56 78L32 128H96L72 78z", lampX: 64, lampY: 76));

    /// <summary>Shadow texture for an object. The shadow is slightly below the centre of the texture.</summary>
    public static Texture Shadow { get; } =
        CreateTexture(CreateSoftEllipse("s", "#191338", .7f, 54, 72, radiusX: 44, radiusY: 24), pixels: 128);

    /// <summary>Texture of the hint arrow in the maze, pointing right.</summary>
    public static Texture Arrow { get; } = CreateTexture($"""
        {CreateSoftEllipse("g", "#FFF3A0", .9f, 50, 50, radiusX: 49, radiusY: 49)}
        <path d='M22 40H48V24L80 50L48 76V60H22z' fill='#FFFAEE' stroke='#EC5A12' stroke-width='7' stroke-linejoin='round'/>
        """, pixels: 256);

    /// <summary>Texture of the glow around a lamp in the maze.</summary>
    public static Texture Halo { get; } = CreateTexture($"""
        {CreateSoftEllipse("p", "#FF9C38", .6f, 50, 50, radiusX: 49, radiusY: 42)}
        {CreateSoftEllipse("q", "#FFF0A8", 1, 50, 50, radiusX: 26, radiusY: 20)}
        """, pixels: 256);

    /// <summary>Texture of the pool of light that a lamp casts on the ground.</summary>
    public static Texture LightPool { get; } =
        CreateTexture(CreateSoftEllipse("p", "#FFB04E", .8f, 50, 50, radiusX: 49, radiusY: 42), pixels: 256);

    /// <summary>Creates the texture of a light cone on the ground.</summary>
    /// <param name="path">Outline of the light cone, as SVG path data.</param>
    /// <param name="lampX">Horizontal centre of the light.</param>
    /// <param name="lampY">Vertical centre of the light.</param>
    static Texture CreateBeamTexture(string path, int lampX, int lampY) => CreateTexture($"""
        {CreateSoftEllipse("s", "#2A1838", .75f, 64, 79, radiusX: 36, radiusY: 11)}
        <radialGradient id='l' gradientUnits='userSpaceOnUse' cx='{lampX}' cy='{lampY}' r='56'>
        <stop offset='.2' stop-color='#FFF3B0' stop-opacity='.95'/>
        <stop offset='1' stop-color='#FFE27A' stop-opacity='0'/></radialGradient><path fill='url(#l)' d='{path}'/>
        """, pixels: 512, viewSize: 128);

    // Renders SVG code to a square texture.
    static Texture CreateTexture(string content, int pixels, int viewSize = 100) => Texture.FromSvg(
        $"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 {viewSize} {viewSize}'>{content}</svg>", width: pixels, height: pixels);

    // Returns the SVG code of a soft ellipse. It is a flattened circle, because gradients only support circles.
    static string CreateSoftEllipse(string gradientId, string colour, float strength, float x, float y, float radiusX, float radiusY) =>
        string.Create(CultureInfo.InvariantCulture, $"""
            <radialGradient id='{gradientId}' gradientUnits='userSpaceOnUse' cx='0' cy='0' r='10'>
            <stop offset='0' stop-color='{colour}' stop-opacity='{strength}'/>
            <stop offset='.5' stop-color='{colour}' stop-opacity='{strength * .55f}'/>
            <stop offset='1' stop-color='{colour}' stop-opacity='0'/></radialGradient>
            <g transform='translate({x} {y}) scale({radiusX / 10} {radiusY / 10})'><circle r='10' fill='url(#{gradientId})'/></g>
            """);
}
