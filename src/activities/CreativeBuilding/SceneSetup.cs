namespace Mobbi.CreativeBuilding;

/// <summary>
/// Extension methods that add the elements shared by the scenes of the building activity: music, and buttons to other scenes.
/// </summary>
static class SceneSetup
{
    const float ButtonSize = 104;

    public static void AddMusic(this Scene scene, string tune)
    {
        var music = scene.Add("Music").AddSoundLoop(BuildingSounds.Book.GetClip($"mus_{tune}_loop"));
        music.Volume = 0;
        music.Add<BasicBGMusic>().aSource = music;
    }

    public static void AddHomeButton(this UiRoot root, Action leave) =>
        root.Rect.AddRoundButton("Home", UiTextures.House, Palette.Poppy, ButtonSize, new(28, -24), new(0, 1)).Clicked += leave;

    /// <summary>Adds a button that opens another scene, to the right of the home button.</summary>
    /// <param name="addModels">Adds the 3D models of the button's icon to the given object.</param>
    public static void AddSceneSwitchButton(this UiRoot root, string sceneName, Action<SceneObject> addModels)
    {
        var picture = new Portrait { Yaw = 0, Pitch = 12, Margin = 0, Customise = addModels }.CreateTexture();
        var button = root.Rect.AddRoundButton("Doorway", picture, Palette.Sky.Mix(Palette.Milk, .6f), ButtonSize, new(148, -24), new(0, 1));
        button.Object.Require("Sign").Require<UiImage>().Colour = RgbaColour.White;
        button.Object.Require("Sign").Transform.LocalScale = new(1.2f);
        var sceneSwitch = button.Add<SceneSwitchButton>();
        sceneSwitch.sceneName = sceneName;
        button.Clicked += sceneSwitch.EnterOtherScene;
    }
}
