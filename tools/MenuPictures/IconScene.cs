namespace Toybox.MenuPictures;

/// <summary>Scene of the app icon: a teddy bear behind a brick.</summary>
sealed class IconScene : PictureScene
{
    protected override void Build()
    {
        var camera = AddCamera(new(0, 1.5f, -20));
        camera.FieldOfView = 5.1f;
        camera.Background = Palette.Sky;
        AddLighting(LightingPresets.Day);
        Add(Toy.Animal("teddy"), default, yaw: 180);
        Add(Toy.Brick(Palette.Poppy, width: 4, depth: 1), new(0, .24f, -2), scale: .7f);
    }
}
