namespace Toybox.MenuPictures;

/// <summary>Scene of waving characters, for the picture on the splash screen.</summary>
sealed class FriendsScene : Scene
{
    protected override void Build()
    {
        var camera = Add<Camera>(new(0, 1.5f, -24), "Camera");
        camera.IsMain = true;
        camera.FieldOfView = 9.6f;
        camera.Background = RgbaColour.Clear;
        camera.FocusRange = new(0, 400);
        Add<LightingZone>().Lighting = LightingPresets.Day with { FogRange = new(900, 999) };
        (Toy Toy, float X, float Z, float Yaw, string Does)[] friends =
        [
            (Toy.Person(Characters.Leo), -2.9f, .4f, 172, "Wave"), (Toy.Person(Characters.Amara), -1.3f, 0, 176, "Cheer"),
            (Toy.Person(Characters.Mei), .35f, -.3f, 182, "Wave"),
            (Toy.AnimalFigure("bear"), 1.9f, .3f, 188, "Wave"), (Toy.AnimalFigure("cat"), 3.2f, 0, 194, ""),
        ];
        foreach (var (toy, x, z, yaw, does) in friends)
        {
            var friend = Add(toy, new(x, 0, z), yaw);
            if (does != "") friend.Get<Animator>()?.SetTrigger(does);
        }
    }
}
