using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>Tests for the intersection of a ray with the plane z = 4, which faces the camera like most dragging planes.</summary>
public sealed class PlaneTests
{
    static readonly Plane plane = new(-Vector3.UnitZ, 4);
    static readonly Vector3 origin = new(1, 2, 0);

    [Theory]
    [InlineData(0, 0, 1, 1)]
    [InlineData(.6f, 0, .8f, 4)]
    public void Ray_hits_the_plane(float x, float y, float z, float expectedX)
    {
        var hit = GeometryClasses.GetPlaneAndRayIntersectionPoint(plane, new Ray(origin, new(x, y, z)));

        Assert.True(hit.NearlyEquals(new(expectedX, 2, 4)), $"{hit}");
    }

    [Theory]
    // Rays that point away from the plane, and a ray parallel to it.
    [InlineData(0, 0, -1)]
    [InlineData(0, 1, 0)]
    public void Result_is_zero_if_the_ray_misses_the_plane(float x, float y, float z)
    {
        var hit = GeometryClasses.GetPlaneAndRayIntersectionPoint(plane, new Ray(origin, new(x, y, z)));

        Assert.True(hit.NearlyEquals(Vector3.Zero), $"{hit}");
    }
}
