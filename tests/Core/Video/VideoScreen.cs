using Quillmark.VideoPlayer;

namespace Toybox.Core.Tests;

/// <summary>The video player as the user sees it.</summary>
static class VideoScreen
{
    /// <summary>Time after which the control buttons react, once they are shown again.</summary>
    public const float ClickSeconds = .3f;

    public static VideoPlaybackView View => Scenes.Persistent.FindAll<VideoPlaybackView>(includeInactive: true)[^1];

    /// <summary>Current playback time of the video, in seconds. In the test video, a ball moves by one unit per second.</summary>
    public static float FilmTime => Scenes.FindObject("Ball")!.Transform.LocalPosition.X;

    /// <summary>
    /// Shows the control buttons of the video player, which do not react while they are hidden, and clicks one of them.
    /// </summary>
    public static void Click(UiButton button)
    {
        View.SetUiEnabled(true);
        World.Simulate(ClickSeconds);
        button.Click();
        World.Step();
    }
}
