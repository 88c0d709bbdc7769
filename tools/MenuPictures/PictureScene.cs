namespace Toybox.MenuPictures;

/// <summary>Base class for scenes that are rendered to a picture with a transparent background.</summary>
abstract class PictureScene : Scene
{
    /// <summary>Adds a camera with a transparent background and without depth of field.</summary>
    protected Camera AddCamera(Vector3 position = default)
    {
        var camera = Add<Camera>(position, name: "Camera");
        camera.IsMain = true;
        camera.Background = RgbaColour.Clear;
        camera.FocusRange = new(0, 400);
        return camera;
    }

    /// <summary>Adds the lighting of a preset, without its fog.</summary>
    protected LightingZone AddLighting(LightingPreset preset)
    {
        var zone = Add<LightingZone>();
        zone.Lighting = preset with { FogRange = new(900, 999) };
        return zone;
    }
}
