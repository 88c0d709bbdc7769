namespace Toybox.Engine.Tests;

public sealed class TransformTests
{
    public TransformTests() => World.Start();

    [Fact]
    public void Setting_the_parent_keeps_the_world_transform_or_the_local_values()
    {
        var parent = new SceneObject(name: "Parent").Transform;
        parent.SetLocalTransform(new(1, 2, 3), Angle.Euler(0, 90, 0), new(2));
        var child = new SceneObject(name: "Child").Transform;
        child.SetLocalTransform(new(5, 0, 0), Angle.Euler(0, 30, 0), Vector3.One);

        child.Parent = parent;
        VectorAssert.Near(new(5, 0, 0), child.Position);
        VectorAssert.Near(new(0, 30, 0), child.EulerAngles);
        VectorAssert.Near(Vector3.One, child.Scale);

        child.SetParent(newParent: null, keepWorld: true);
        child.SetParent(parent, keepWorld: false);
        VectorAssert.Near(new(1, 2, 3 - 10), child.Position);
        VectorAssert.Near(new(0, 120, 0), child.EulerAngles);
    }

    [Fact]
    public void Object_cannot_become_a_child_of_its_own_child()
    {
        var parent = new SceneObject(name: "Parent").Transform;
        var child = new SceneObject(name: "Child", parent).Transform;

        parent.SetParent(child, keepWorld: true);

        Assert.Null(parent.Parent);
    }

    [Fact]
    public void Rotation_determines_the_forward_direction()
    {
        var target = new SceneObject(name: "Target").Transform;

        target.LocalEulerAngles = new(0, 90, 0);
        VectorAssert.Near(Vector3.UnitX, target.Forward);

        target.LookAt(new(0, 0, -5));
        VectorAssert.Near(new(0, 180, 0), target.EulerAngles, tolerance: .01f);
    }

    [Theory]
    [InlineData(10, 20, 30, 10, 20, 30)]
    [InlineData(-10, -20, -30, 350, 340, 330)]
    [InlineData(0, 180, 0, 0, 180, 0)]
    [InlineData(89, 0, 0, 89, 0, 0)]
    [InlineData(0, 0, 270, 0, 0, 270)]
    public void Angles_are_normalised_when_they_are_read(float x, float y, float z, float expectedX, float expectedY, float expectedZ)
    {
        var target = new SceneObject(name: "Target").Transform;

        target.LocalEulerAngles = new(x, y, z);

        VectorAssert.Near(new(expectedX, expectedY, expectedZ), target.LocalEulerAngles, tolerance: .01f);
    }
}
