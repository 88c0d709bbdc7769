namespace Toybox.Examples;

/// <summary>Pages of toys, each with its name: seen from afar, so that whatever stands further back is as large as the rest.</summary>
static class Sheets
{
    const float Away = 150;

    /// <param name="middle">Of what the picture shows.</param>
    /// <param name="pitch">How steeply one looks down.</param>
    /// <param name="high">Units from the middle of the picture to its upper edge.</param>
    /// <param name="half">Half the size of what throws shadows.</param>
    /// <returns>The light of the page.</returns>
    public static LightingZone LookFlat(this Scene page, Vector3 middle, float pitch, float high, Vector3 half)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(pitch));
        var eye = page.Add<Camera>(middle - Away * new Vector3(0, -sin, cos), "Camera");
        eye.Transform.LocalAngles = new(pitch, 0, 0);
        eye.IsMain = true;
        eye.OrthographicSize = high;
        eye.FocusRange = new(0, 1000);
        eye.Far = 400;
        var stage = page.Add<LightingZone>(middle);
        stage.Lighting = new() { FogRange = new(900, 900) };
        stage.ShadowBounds = new(-half, half);
        return stage;
    }

    /// <param name="size">Height of the letters as a share of the picture's.</param>
    public static void AddCaption(this Scene page, string text, Vector3 at, float size)
    {
        var caption = page.Add<Caption>(at, text);
        caption.Text = text;
        caption.Size = size;
    }
}
