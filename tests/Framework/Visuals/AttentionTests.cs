using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class AttentionTests : HeadFixture
{
    [Fact]
    public void Temporary_interest_ends_and_can_be_replaced()
    {
        Transform firstTarget = AddTarget(2, 1, 4);
        Transform secondTarget = AddTarget(-2, 1, 4);
        var head = AddHead();

        head.SetTemporaryObjectOfInterest(firstTarget, timeOut: 1, overrideCurrent: false);
        World.Simulate(.5f);
        head.SetTemporaryObjectOfInterest(secondTarget, timeOut: 1, overrideCurrent: false);
        Assert.Equal(firstTarget, head.ObjectOfInterest);

        head.SetTemporaryObjectOfInterest(secondTarget, timeOut: 1, overrideCurrent: true);
        World.Simulate(.8f);
        Assert.Equal(secondTarget, head.ObjectOfInterest);

        World.Simulate(.3f);
        Assert.Null(head.ObjectOfInterest);

        head.SetTemporaryObjectOfInterest(firstTarget, timeOut: 9, overrideCurrent: false);
        body.IsActive = false;
        body.IsActive = true;
        Assert.Null(head.ObjectOfInterest);
    }

    [Fact]
    public void One_glance_in_six_meets_the_camera_but_never_two_in_a_row()
    {
        var camera = new SceneObject(name: "Camera") { Transform = { Position = new(0, 2, -20) } }.Add<Camera>();
        var owner = body.Add<EmptyComponent>();
        Attention attention = new(owner) { IntervalMin = .1f, IntervalMax = .1f };
        attention.LookAround();
        int glancesAtCamera = 0;
        bool wasAtCamera = false;
        for (int glance = 0; glance < 1500; glance++)
        {
            bool isAtCamera = attention.RandomTarget == camera.Transform.Position;
            Assert.False(wasAtCamera && isAtCamera);
            if (isAtCamera) glancesAtCamera++;
            else Assert.True(attention.RandomTarget is { X: >= -10 and <= 10, Y: >= 0 and <= 3, Z: >= 1.5f and <= 6 });
            wasAtCamera = isAtCamera;
            World.Simulate(.1f);
        }

        Assert.InRange(glancesAtCamera, 200, 300);
    }

    [Theory]
    [InlineData(145)]
    [InlineData(180)]
    [InlineData(215)]
    [InlineData(250)]
    public void Figure_that_stands_sideways_or_faces_the_camera_never_shows_the_back_of_its_head(float yaw)
    {
        Vector3 cameraPosition = new(0, 2, -20);
        new SceneObject(name: "Camera") { Transform = { Position = cameraPosition } }.Add<Camera>();
        body.Transform.LocalEulerAngles = new(0, yaw, 0);
        Attention attention = new(body.Add<EmptyComponent>()) { IntervalMin = .1f, IntervalMax = .1f };
        attention.LookAround();
        Vector3 directionToCamera = cameraPosition - body.Transform.Position;
        for (int glance = 0; glance < 300; glance++)
        {
            Assert.True(Vector3.Dot(attention.RandomTarget - body.Transform.Position, directionToCamera) > 0);
            World.Simulate(.1f);
        }
    }

    sealed class EmptyComponent : Component;
}
