using Mobbi.Tottle;
using Mobbi.Tottle.States;
using Toybox.Toys.People;

namespace Toybox.Toys.Tests;

public sealed class ThrowingTests
{
    public ThrowingTests() => Meadow.Open();

    [Fact]
    public void Figure_releases_a_thrown_object_when_its_arm_is_stretched()
    {
        Scenes.Active.Add(Toy.Person(Characters.Leo), name: "Leo").AddFigure<MobbiTottle>();
        World.Simulate(.1f);
        var leo = Scenes.FindAll<MobbiTottle>().Single();
        double startTime = Time.Now;
        double releaseTime = 0;
        float releaseZ = 0;
        float initialZ = GetHandZ();

        leo.TrySetState(new ThrowingState(new IdleState(), HandleRelease));
        World.Simulate(1.2f);

        Assert.Equal(.4, releaseTime - startTime, .05);
        Assert.True(releaseZ > initialZ + .2f);
        Assert.True(leo.IsIdle);

        void HandleRelease()
        {
            releaseTime = Time.Now;
            releaseZ = GetHandZ();
        }

        float GetHandZ() => leo.Transform.PointFromWorld(leo.Object.Find(HoldSockets.RightHand)!.Transform.Position).Z;
    }
}
