namespace Toybox.Framework.Tests;

static class TouchExtensions
{
    /// <summary>
    /// Simulates a touch: holds a pointer down for a number of frames, moves it along a path at one point per frame, and releases it.
    /// </summary>
    public static PlaySession Touch(this PlaySession play, Vector2 position, int frames, params Vector2[] path)
    {
        var finger = play.Touch(position);
        for (int i = 1; i < frames; i++) play.Wait(Time.FrameSeconds);
        foreach (var point in path) finger.MoveTo(point, seconds: 0);
        return finger.Lift();
    }
}
