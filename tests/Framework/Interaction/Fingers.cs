namespace Toybox.Framework.Tests;

static class Fingers
{
    /// <summary>Presses, waits, and then passes through the points, one a frame; the finger is lifted a frame after the last one.</summary>
    public static PlaySession Touch(this PlaySession play, Vector2 position, int frames, params Vector2[] path)
    {
        int pointerId = play.Press(position);
        for (int i = 1; i < frames; i++) play.Wait(Time.FrameSeconds);
        foreach (var point in path) play.Move(pointerId, point, 0);
        return play.Release(pointerId);
    }
}
