namespace Toybox.Examples;

/// <summary>Pages of toys, each with its name: seen from afar, so that whatever stands further back is as large as the rest.</summary>
static class Sheets
{
    const float CameraDistance = 150;

    /// <param name="centre">Of what the picture shows.</param>
    /// <param name="pitch">How steeply one looks down.</param>
    /// <param name="height">Units from the middle of the picture to its upper edge.</param>
    /// <param name="half">Half the size of what throws shadows.</param>
    /// <returns>The light of the page.</returns>
    public static LightingZone AddFlatCamera(this Scene page, Vector3 centre, float pitch, float height, Vector3 half)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(pitch));
        var camera = page.Add<Camera>(centre - CameraDistance * new Vector3(0, -sin, cos), "Camera");
        camera.Transform.LocalAngles = new(pitch, 0, 0);
        camera.IsMain = true;
        camera.OrthographicSize = height;
        camera.FocusRange = new(0, 1000);
        camera.Far = 400;
        var zone = page.Add<LightingZone>(centre);
        zone.Lighting = new() { FogRange = new(900, 900) };
        zone.ShadowBounds = new(-half, half);
        return zone;
    }

    /// <param name="size">Height of the letters as a share of the picture's.</param>
    public static void AddCaption(this Scene page, string text, Vector3 position, float size)
    {
        var caption = page.Add<Caption>(position, text);
        caption.Text = text;
        caption.Size = size;
    }
}
