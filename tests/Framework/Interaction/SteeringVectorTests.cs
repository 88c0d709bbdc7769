using Mobbi;
using Mobbi.Steering;

namespace Toybox.Framework.Tests;

public sealed class SteeringVectorTests : MeadowTestBase
{
    [Fact]
    public void Angles_and_sides_ignore_the_height()
    {
        Assert.Equal(MathF.PI / 2, new Vector3(0, 7, 3).Angle(), 1e-5f);
        Assert.Equal(new(-2, 0, 1), new Vector3(1, 9, 2).Perp());

        Vector3[] others = [Vector3.UnitZ, -Vector3.UnitZ, Vector3.UnitX];
        Assert.Equal([1, -1, 1], others.Select(other => Vector3.UnitX.Sign(other)));
    }

    [Fact]
    public void Changes_of_a_vector_keep_its_height()
    {
        Vector3 original = new(3, 4, 0);
        Vector3 truncated = original;
        Vector3 rotated = original;
        Vector3 lengthened = original;
        // The length of the vector is 5, although its horizontal part is only 3.
        SteeringUtils.TruncateVector(ref truncated, 4);
        AssertNear(new(4, 4, 0), truncated);

        SteeringUtils.SetVectorAngle(ref rotated, MathF.PI / 2);
        AssertNear(new(0, 4, 5), rotated);

        SteeringUtils.SetVectorMagnitude(ref lengthened, 10);
        AssertNear(new(10, 4, 0), lengthened);
    }
}
