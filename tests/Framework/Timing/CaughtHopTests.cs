using Mobbi;
using Mobbi.AttachPoints;
using Mobbi.Props;

namespace Toybox.Framework.Tests;

/// <summary>Tests for an interrupted hop: the player grabs a teacup in mid-air, on its way to a shelf.</summary>
public sealed class CaughtHopTests
{
    const float HopSeconds = 1;

    static readonly Vector2 besideShelf = FlatTestScene.PixelAt(-3, 1);

    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly BaseProp teacup = FlatTestScene.AddBox("Teacup").Add<BaseProp>(static prop => prop.returnToOrigin = false);
    readonly AttachPoint shelf = FlatTestScene.AddBox("Shelf", x: 4).Add<AttachPoint>();
    bool hasLanded;

    public CaughtHopTests()
    {
        teacup.TryHopToAttachPoint(shelf, height: 2, HopSeconds, () => hasLanded = true);
        play.Wait(.4f * HopSeconds);
    }

    [Fact]
    public void Finger_can_take_a_prop_out_of_its_hop()
    {
        var finger = play.Touch("Teacup").MoveTo(besideShelf, seconds: .2f);
        var dragPosition = teacup.Transform.Position;
        finger.Lift().Wait(HopSeconds);

        Assert.Equal(dragPosition, teacup.Transform.Position);
        Assert.False(teacup.IsAttached);
        Assert.True(shelf.IsAvailable);
        Assert.False(hasLanded);
    }

    [Fact]
    public void Hop_ends_even_if_the_finger_releases_the_prop_at_once()
    {
        var finger = play.Touch("Teacup");
        Pointers.Move(finger.PointerId, besideShelf);
        finger.Lift();
        Assert.True(shelf.IsAvailable);

        play.Wait(HopSeconds);
        Assert.False(teacup.IsAttached);
        Assert.False(hasLanded);
    }
}
