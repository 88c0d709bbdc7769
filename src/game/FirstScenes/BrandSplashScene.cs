using Mobbi.UI;

namespace Toybox.Game;

/// <summary>Splash screen with a group picture of the app's characters.</summary>
sealed class BrandSplashScene : Scene
{
    protected override void Build()
    {
        Add<Camera>().Background = LaunchScene.Sky;
        var root = Add<UiRoot>(name: "Screen");
        root.ReferenceSize = new(1280, 720);
        root.Rect.AddChild("Sky").FillParent().Add<UiImage>().Colour = LaunchScene.Sky;
        var picture = root.Rect.AddChild("Picture").FillParent();
        var friends = picture.AddChild("Friends", new(1100, 550), new(0, -20));
        friends.Add<UiImage>().Texture = Assets.Get<Texture>("Pictures/Friends");
        friends.Add<AnimateIn>().duration = .5f;
        var splash = Add<SplashScreen>();
        splash.splashGroup = picture.Add<UiGroup>();
        splash.nextSceneNameForVantaro = SplashScreen.SceneName2;
    }
}
