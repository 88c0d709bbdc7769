namespace Toybox.Framework.Tests;

static class Fingers
{
    /// <summary>Presses, waits, and then passes through the points, one a frame; the finger is lifted a frame after the last one.</summary>
    public static PlaySession Touch(this PlaySession play, Vector2 at, int frames, params Vector2[] way)
    {
        int finger = play.Press(at);
        for (int i = 1; i < frames; i++) play.Run(Time.Step);
        foreach (var spot in way) play.Move(finger, spot, 0);
        return play.Release(finger);
    }
}
