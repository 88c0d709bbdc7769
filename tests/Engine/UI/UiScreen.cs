namespace Toybox.Engine.Tests;

static class UiScreen
{
    /// <summary>Starts the world with an empty user interface of 1280 x 720 pixels. Returns its root element.</summary>
    public static UiRect Open()
    {
        World.Start();
        Screen.Resize(width: 1280, height: 720);
        return new SceneObject(name: "Root").Add<UiRoot>().Rect;
    }
}
