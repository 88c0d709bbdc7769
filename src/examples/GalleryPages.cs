namespace Toybox.Examples;

/// <summary>
/// Extension methods for gallery pages, which show many labelled models. The camera is orthographic, so models appear at the same scale at
/// any distance.
/// </summary>
static class GalleryPages
{
    const float CameraDistance = 150;

    static readonly Colour[] backgroundColours =
    [
        Palette.Straw.Mix(Palette.Milk, .45f), Palette.Sky.Mix(Palette.Milk, .55f), Palette.Blossom.Mix(Palette.Milk, .6f),
        Palette.Lime.Mix(Palette.Milk, .62f),
    ];

    /// <summary>Returns the pale background colour for a page index. Consecutive pages have different colours.</summary>
    public static Colour GetBackgroundColour(int index) => backgroundColours[index % backgroundColours.Length];

    /// <summary>Adds an orthographic camera and lighting to a gallery page.</summary>
    /// <param name="centre">Centre of the view, in world space.</param>
    /// <param name="pitch">Downward tilt of the camera, in degrees.</param>
    /// <param name="halfHeight">Half the height of the view volume, in units.</param>
    /// <param name="halfSize">Half the size of the shadow-casting area, in units.</param>
    /// <returns>The lighting zone of the page.</returns>
    public static LightingZone AddFlatCamera(this Scene page, Vector3 centre, float pitch, float halfHeight, Vector3 halfSize)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(pitch));
        var camera = page.Add<Camera>(centre - CameraDistance * new Vector3(0, -sin, cos), name: "Camera");
        camera.Transform.LocalEulerAngles = new(pitch, 0, 0);
        camera.IsMain = true;
        camera.OrthographicSize = halfHeight;
        camera.FocusRange = new(0, 1000);
        camera.FarPlane = 400;
        var zone = page.Add<LightingZone>(centre);
        zone.Lighting = new() { FogRange = new(900, 900) };
        zone.ShadowBounds = new(-halfSize, halfSize);
        return zone;
    }

    /// <summary>Adds a one-line caption to a gallery page.</summary>
    /// <param name="size">Letter height as a fraction of the view height.</param>
    public static void AddCaption(this Scene page, string text, Vector3 position, float size)
    {
        var caption = page.Add<Caption>(position, text);
        caption.Text = text;
        caption.Size = size;
    }
}
