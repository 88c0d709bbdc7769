/*
 * Holds a brick just above the base plate for half a second, lets go and expects it to be anchored
 * a second later.
 */
using Mobbi.Zelt.BrickBuilding;

namespace Toybox.Examples.Tests;

public sealed class LooseBrickTests
{
    [Fact]
    public void Loose_brick_snaps_to_the_base_plate()
    {
        Examples.Register();
        var play = PlaySession.Open("Examples/Loose bricks").Wait(1);
        var aboveBasePlate = new Vector3(0, 1.2f, 0);

        play.Drag("Brick 2", aboveBasePlate, holdSeconds: .5f).Wait(1);

        Assert.True(play.Find<BuildComponent>("Brick 2").IsAnchored);
    }
}
