using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>Test loading screen with a progress bar, but without pictures.</summary>
sealed class LoadingScene : Scene
{
    protected override void Build()
    {
        var screen = Add<UiRoot>(name: "Screen");
        var loader = Add<SceneLoader>();
        loader.loadingAnimation = Add("Plane");
        loader.canvasGroup = screen.Object.Add<UiGroup>();
        loader.loadBarImage = screen.Rect.AddChild("Bar").Add<UiImage>();
        loader.loadBarContainer = loader.loadBarImage.Object;
        loader.effectCamera = Add<Camera>(name: "Veil");
        loader.effectMaterial = new();
    }
}
