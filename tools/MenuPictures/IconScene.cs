namespace Toybox.MenuPictures;

/// <summary>Scene of the app icon: a teddy bear behind a brick.</summary>
sealed class IconScene : Scene
{
    protected override void Build()
    {
        var camera = Add<Camera>(new(0, 1.5f, -20), name: "Camera");
        camera.IsMain = true;
        camera.FieldOfView = 5.1f;
        camera.Background = Palette.Sky;
        camera.FocusRange = new(0, 400);
        Add<LightingZone>().Lighting = LightingPresets.Day with { FogRange = new(900, 999) };
        Add(Toy.Animal("teddy"), default, yaw: 180);
        Add(Toy.Brick(Palette.Poppy, width: 4, depth: 1), new(0, .24f, -2), scale: .7f);
    }
}
