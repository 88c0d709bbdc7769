using Mobbi;
using Mobbi.Props;

namespace Toybox.Framework.Tests;

public sealed class PropHopTests : PropTestBase
{
    const float HopHeight = 2;
    const float HopSeconds = 1;

    [Fact]
    public void Prop_hops_to_a_free_attach_point()
    {
        Assert.True(cup.TryHopToAttachPoint(spot, HopHeight, HopSeconds, () => events.Add($"{cup.AttachPoint?.Name}")));

        World.Simulate(HopSeconds / 2);
        Assert.True(cup.Transform.Position.Y > HopHeight - .1f);
        Assert.False(cup.IsAttached);
        Assert.False(spot.IsAvailable);

        World.Simulate(HopSeconds);
        Assert.Equal(new(4, 0, 0), cup.Transform.Position);
        Assert.Equal(spot, cup.AttachPoint);
        Assert.False(spot.IsReservedFor(cup));
        Assert.Equal(0, Angle.Between(cup.Transform.Rotation, spot.Transform.Rotation), .01f);
        Assert.Equal(["Spot"], events);
    }

    [Fact]
    public void Prop_cannot_hop_to_a_reserved_attach_point()
    {
        cup.TryHopToAttachPoint(spot, HopHeight, HopSeconds);

        Assert.False(new SceneObject().Add<BaseProp>().TryHopToAttachPoint(spot, HopHeight, HopSeconds));
    }

    [Fact]
    public void Hopping_prop_does_not_follow_an_attach_point_that_is_moved_away()
    {
        bool? wasAttached = null;
        cup.returnToOrigin = false;
        cup.TryHopToAttachPoint(spot, HopHeight, HopSeconds, () => wasAttached = cup.IsAttached);
        World.Simulate(HopSeconds / 2);
        spot.Transform.Position = new(-4, 0, 0);
        World.Simulate(HopSeconds);

        Assert.Equal(new(4, 0, 0), cup.Transform.Position);
        Assert.True(spot.IsAvailable);
        Assert.Equal(false, wasAttached);
    }

    [Fact]
    public void Hopping_prop_that_cannot_be_caught_follows_its_attach_point()
    {
        cup.TryHopToAttachPoint(spot, HopHeight, HopSeconds, canBeCaught: false);
        World.Simulate(HopSeconds / 2);
        spot.Transform.Position = new(-4, 0, 0);
        World.Simulate(HopSeconds);

        Assert.Equal(spot, cup.AttachPoint);
    }
}
