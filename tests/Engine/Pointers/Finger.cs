namespace Toybox.Engine.Tests;

/// <summary>Simulated finger that touches a <see cref="TouchScene"/>. Positions are x coordinates. Each movement takes one frame.</summary>
static class Finger
{
    const int PointerId = 1;

    public static void Press(float x)
    {
        Pointers.Press(PointerId, TouchScene.PixelAt(x));
        World.Step();
    }

    public static void Move(float x)
    {
        Pointers.Move(PointerId, TouchScene.PixelAt(x));
        World.Step();
    }

    public static void Release()
    {
        Pointers.Release(PointerId);
        World.Step();
    }

    /// <summary>Presses at the first position, moves to the other positions, and releases.</summary>
    public static void Touch(params ReadOnlySpan<float> positions)
    {
        Press(positions[0]);
        foreach (float x in positions[1..]) Move(x);
        Release();
    }

    /// <summary>Taps a screen position, in pixels.</summary>
    public static void TapPixel(float x, float y)
    {
        Pointers.Press(PointerId, new(x, y));
        World.Step();
        Pointers.Release(PointerId);
        World.Simulate(.1f);
    }
}
