/*
 * Lifts a kid off its path, drops it and expects it to walk again, more than one unit in the last
 * second.
 */
using Mobbi.Test;

namespace Toybox.Examples.Tests;

public sealed class SteeringTests
{
    [Fact]
    public void Figure_walks_on_after_a_drag()
    {
        Examples.Register();
        var play = PlaySession.Open("Examples/Steering").Wait(1).Tap("Follow path");
        var inTheAir = new Vector3(0, 4, 0);
        play.Drag("Kid 1", inTheAir).Wait(4);
        var kid = play.Find<SteeredKid>("Kid 1").Transform;
        var landingPosition = kid.Position;

        play.Wait(1);

        Assert.True(Vector3.Distance(landingPosition, kid.Position) > 1);
    }
}
