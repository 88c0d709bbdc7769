namespace Toybox.Engine.Tests;

public sealed class GiveWayTests
{
    readonly TouchScene scene = new();

    /// <summary>Test object that fills the screen, and gives way to the test object "a" if that is near the finger.</summary>
    sealed class LargeToy : PointerEventRecorder, IGivesWay
    {
        bool IGivesWay.GivesWayTo(SceneObject nearby) => nearby.Name == "a";
    }

    [Theory]
    [InlineData(0, .9f, "a")]
    [InlineData(0, 1.5f, "ground")]
    [InlineData(4, 1.8f, "ground")]
    public void Large_object_can_leave_touches_to_a_toy_nearby(float toyX, float touchX, string expected)
    {
        scene.AddGround<LargeToy>();
        scene.AddToy("a", toyX);
        scene.AddToy("b", 2.5f);

        Finger.Touch(touchX, touchX + .8f);

        Assert.Equal($"{expected} end (drag)", scene.TakeEvents()[^1]);
        Assert.Empty(scene.Errors);
    }

    [Fact]
    public void Moving_object_does_not_give_way_to_itself()
    {
        var train = scene.AddBox("train").Add<LargeToy>();
        World.Simulate(.1f);
        train.Transform.Position = new(.3f, 0, 0);

        Finger.Touch(.2f, 1);

        Assert.Single(scene.TakePresses());
        Assert.Empty(scene.Errors);
    }
}
