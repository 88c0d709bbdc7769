namespace Toybox.Framework.Tests;

static class TouchExtensions
{
    /// <summary>
    /// Simulates a touch: presses a pointer for a number of frames, moves it to one point of the path per frame, and releases it.
    /// </summary>
    public static PlaySession Touch(this PlaySession play, Vector2 position, int frames, params Vector2[] path)
    {
        int pointerId = play.Press(position);
        for (int i = 1; i < frames; i++) play.Wait(Time.FrameSeconds);
        foreach (var point in path) play.Move(pointerId, point, seconds: 0);
        return play.Release(pointerId);
    }
}
