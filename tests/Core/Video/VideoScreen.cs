using Quillmark.VideoPlayer;

namespace Toybox.Core.Tests;

/// <summary>Simulates how a user operates the video player.</summary>
static class VideoScreen
{
    /// <summary>Delay before control buttons that have just appeared react to clicks, in seconds.</summary>
    public const float ClickSeconds = .3f;

    public static VideoPlaybackView View => Scenes.Persistent.FindAll<VideoPlaybackView>(includeInactive: true)[^1];

    /// <summary>Current playback time of the video, in seconds. In the test video, a ball moves by one unit per second.</summary>
    public static float FilmTime => Scenes.FindObject("Ball")!.Transform.LocalPosition.X;

    /// <summary>Clicks a control button of the video player. Shows the buttons first, because hidden buttons do not react.</summary>
    public static void Click(UiButton button)
    {
        View.SetUiEnabled(true);
        World.Simulate(ClickSeconds);
        button.Click();
        World.Step();
    }
}
