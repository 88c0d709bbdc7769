using Mobbi;
using R3;

namespace Toybox.Framework.Tests;

public sealed class TweenTests : PropTestBase
{
    [Fact]
    public void Wobbling_object_hops_and_leans_to_the_side()
    {
        cup.Transform.Wobble();
        World.Simulate(.1f);

        Assert.True(cup.Transform.Position.Y > .2f);
        Assert.True(Angle.Between(cup.Transform.Rotation, Quaternion.Identity) > 5);
        Assert.True(cup.Transform.Forward.NearlyEquals(Vector3.UnitZ));
    }

    [Fact]
    public void Wobble_restores_the_rotation_and_respects_a_new_position()
    {
        Vector3 newPosition = new(3, 1, 0);
        cup.Transform.Wobble();
        World.Simulate(.1f);

        cup.Transform.Position = newPosition;
        World.Simulate(1);

        Assert.True(cup.Transform.Position.NearlyEquals(newPosition));
        Assert.Equal(0, Angle.Between(cup.Transform.Rotation, Quaternion.Identity), .1f);
    }

    [Fact]
    public void Wobble_of_an_image_restores_its_rotation()
    {
        var image = new SceneObject(name: "Image").Add<UiImage>();

        image.Wobble();
        World.Simulate(.1f);
        Assert.True(Angle.Between(image.Transform.Rotation, Quaternion.Identity) > 5);

        World.Simulate(1);
        Assert.Equal(0, Angle.Between(image.Transform.Rotation, Quaternion.Identity), .1f);
    }

    [Fact]
    public void Tween_notifies_its_observer_exactly_once_whether_it_completes_or_is_killed()
    {
        StartTween("done");
        StartTween("killed").Kill();
        Assert.Equal(["killed True", "end"], events);

        World.Simulate(1);
        Assert.Equal(["done True", "end"], events[2..]);

        Tweener StartTween(string name)
        {
            var tween = cup.Transform.MoveTo(default, seconds: .5f);
            tween.ToObservable().Subscribe(value => events.Add($"{name} {value == tween}"), _ => events.Add("end"));
            return tween;
        }
    }

    [Fact]
    public void Disposed_subscription_kills_the_tween_without_an_event()
    {
        var dropped = cup.Transform.MoveTo(default, seconds: .5f);
        var stream = dropped.ToObservable();
        Assert.True(dropped.IsAlive);

        stream.Subscribe(_ => events.Add("never")).Dispose();
        Assert.False(dropped.IsAlive);
        Assert.Empty(events);
    }
}
