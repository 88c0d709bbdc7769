using Toybox.Toys.Motion;
using Toybox.Toys.People;

namespace Toybox.Toys.Tests;

public sealed class LookDirectionTests
{
    readonly SceneObject leo;

    public LookDirectionTests()
    {
        Meadow.Open();
        leo = Toy.Person(Characters.Leo).Instantiate(yaw: 180);
        World.Step();
    }

    [Fact]
    public void Head_turns_to_the_look_point_and_back()
    {
        var head = leo.Require(Joint.Head);
        leo.Get<ProceduralAnimation>()!.LookPoint = new(-4, 2, -4);
        World.Simulate(1);
        Assert.True(head.Forward.X < -.5f);
        Assert.True(head.Forward.Z < -.5f);

        leo.Get<ProceduralAnimation>()!.LookPoint = null;
        World.Simulate(1);
        Assert.True(head.Forward.Z < -.99f);
    }

    [Fact]
    public void Head_keeps_its_pose_while_the_animator_is_disabled()
    {
        var head = leo.Require(Joint.Head);
        leo.Get<ProceduralAnimation>()!.LookPoint = new(-4, 2, -4);
        World.Simulate(.1f);
        leo.Get<Animator>()!.IsEnabled = false;
        var rotation = head.Rotation;

        World.Simulate(1);

        Assert.Equal(rotation, head.Rotation);
    }
}
