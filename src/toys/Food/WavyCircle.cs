namespace Toybox.Toys.Food;

/// <summary>Creates wavy outlines for food with an irregular edge, such as melted cheese.</summary>
static class WavyCircle
{
    /// <summary>Sine wave that runs around the edge of a circle.</summary>
    /// <param name="Count">Number of periods around the circle.</param>
    /// <param name="Height">Amplitude, in model units.</param>
    /// <param name="Phase">Phase at the start of the circle, in radians.</param>
    public readonly record struct Wave(int Count, float Height, float Phase = 0);

    /// <summary>Creates the outline of a circle whose edge is displaced by the sum of several sine waves.</summary>
    /// <param name="steps">Number of points on the outline.</param>
    public static Outline Create(int steps, float radius, params Wave[] waves)
    {
        return Outline.SmoothClosed([.. Angle.Directions(steps).Select((direction, step) => direction * GetRadius(step))]);

        float GetRadius(int step)
        {
            float wavyRadius = radius;
            foreach (var (count, height, phase) in waves) wavyRadius += height * MathF.Sin(step * MathF.Tau * count / steps + phase);
            return wavyRadius;
        }
    }
}
