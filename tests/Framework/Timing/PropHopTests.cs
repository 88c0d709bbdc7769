using Mobbi;
using Mobbi.AttachPoints;
using Mobbi.Props;

namespace Toybox.Framework.Tests;

public sealed class PropHopTests : PropTestBase
{
    [Fact]
    public void Prop_hops_to_a_free_attach_point()
    {
        Assert.True(cup.TryHopToAttachPoint(spot, height: 2, duration: 1, () => events.Add($"{cup.AttachPoint?.Name}")));
        Assert.False(new SceneObject().Add<BaseProp>().TryHopToAttachPoint(spot, height: 2, duration: 1));

        World.Simulate(.5f);
        Assert.True(cup.Transform.Position.Y > 1.9f);
        Assert.False(cup.IsAttached);
        Assert.False(spot.IsAvailable);

        World.Simulate(1);
        Assert.Equal(new(4, 0, 0), cup.Transform.Position);
        Assert.Equal(spot, cup.AttachPoint);
        Assert.False(spot.IsReservedFor(cup));
        Assert.Equal(0, Angle.Between(cup.Transform.Rotation, spot.Transform.Rotation), .01f);
        Assert.Equal(["Spot"], events);
    }

    [Fact]
    public void Hopping_prop_does_not_follow_an_attach_point_that_is_moved_away()
    {
        bool? wasAttached = null;
        cup.TryHopToAttachPoint(spot, height: 2, duration: 1, () => wasAttached = cup.IsAttached);
        World.Simulate(.5f);
        spot.Transform.Position = new(-4, 0, 0);
        World.Simulate(1);

        Assert.Equal(new(4, 0, 0), cup.Transform.Position);
        Assert.True(spot.IsAvailable);
        Assert.Equal(false, wasAttached);
    }

    /// <summary>Opens a scene with a teacup that is in the middle of its hop onto a shelf.</summary>
    (PlaySession Play, BaseProp Teacup, AttachPoint Shelf) StartHopOntoShelf()
    {
        var play = PlaySession.Open<FlatTestScene>();
        var teacup = FlatTestScene.AddBox("Teacup").Add<BaseProp>(prop => prop.returnToOrigin = false);
        var shelf = FlatTestScene.AddBox("Shelf", x: 4).Add<AttachPoint>();
        teacup.TryHopToAttachPoint(shelf, height: 2, duration: 1, () => events.Add("never"));
        play.Wait(.4f);
        return (play, teacup, shelf);
    }

    [Fact]
    public void Finger_can_take_a_prop_out_of_its_hop()
    {
        var (play, teacup, shelf) = StartHopOntoShelf();
        var finger = play.Touch("Teacup").MoveTo(FlatTestScene.PixelAt(-3, 1), seconds: .2f);
        var dragPosition = teacup.Transform.Position;
        finger.Lift().Wait(1);

        Assert.Equal(dragPosition, teacup.Transform.Position);
        Assert.False(teacup.IsAttached);
        Assert.True(shelf.IsAvailable);
        Assert.Empty(events);
    }

    [Fact]
    public void Hop_ends_even_if_the_finger_releases_the_prop_at_once()
    {
        var (play, teacup, shelf) = StartHopOntoShelf();
        var finger = play.Touch("Teacup");
        Pointers.Move(finger.PointerId, FlatTestScene.PixelAt(-3, 1));
        finger.Lift();
        Assert.True(shelf.IsAvailable);

        play.Wait(1);
        Assert.False(teacup.IsAttached);
        Assert.Empty(events);
    }
}
