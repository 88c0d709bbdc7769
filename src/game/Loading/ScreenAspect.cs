namespace Toybox.Game;

/// <summary>
/// Gives a camera the aspect ratio of the screen, so that its render texture is not distorted when it fills a window that has been resized.
/// </summary>
sealed class ScreenAspect : Component
{
    protected override void OnEnabled() => Screen.Resized += FitToScreen;

    protected override void OnDisabled() => Screen.Resized -= FitToScreen;

    void FitToScreen() => this.Require<Camera>().Aspect = Screen.Size.X / Screen.Size.Y;
}
