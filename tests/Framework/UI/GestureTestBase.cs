using Mobbi.UI;

namespace Toybox.Framework.Tests;

/// <summary>Base class for tests of UI components that react to horizontal drags.</summary>
public abstract class GestureTestBase
{
    protected const int ScreenWidth = 1280;
    protected const int ScreenHeight = 720;

    protected static readonly Vector2 centre = new(ScreenWidth / 2, ScreenHeight / 2);

    protected readonly PlaySession play;

    // Element that fills the screen and receives its touches.
    protected readonly UiRect touchArea;

    protected GestureTestBase()
    {
        play = PlaySession.Open(new CameraScene());
        Screen.Resize(ScreenWidth, ScreenHeight);
        var root = new SceneObject(name: "Screen").Add<UiRoot>();
        root.ReferenceSize = new(ScreenWidth, ScreenHeight);
        touchArea = root.Rect.AddChild("Area").FillParent();
        touchArea.Add<UiImage>();
    }

    /// <summary>Drags a pointer horizontally from the centre of the screen, and releases it.</summary>
    /// <param name="step">Movement per frame, in pixels. Negative to the left.</param>
    /// <param name="restFrames">Number of frames for which the pointer rests before it is released.</param>
    protected void Drag(int step, int frames, int restFrames = 0)
    {
        var finger = play.Touch(centre);
        for (int i = 1; i <= frames + restFrames; i++)
            finger.MoveTo(centre + new Vector2(step * Math.Min(i, frames), 0), seconds: 0);
        finger.Lift().Wait(.05f);
    }
}
