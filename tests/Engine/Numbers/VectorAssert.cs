namespace Toybox.Engine.Tests;

static class VectorAssert
{
    /// <summary>Asserts that the distance between two points is less than the tolerance.</summary>
    public static void Near(Vector3 expected, Vector3 actual, float tolerance = 1e-4f) =>
        Assert.True(Vector3.Distance(expected, actual) < tolerance, $"{actual} is not {expected}.");

    /// <summary>Asserts that two screen positions differ by less than a fraction of a pixel.</summary>
    public static void Near(Vector2 expected, Vector2 actual) =>
        Assert.True(Vector2.Distance(expected, actual) < .02f, $"{actual} is not {expected}.");
}
