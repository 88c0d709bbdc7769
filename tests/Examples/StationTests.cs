using Mobbi;

namespace Toybox.Examples.Tests;

public sealed class StationTests
{
    [Fact]
    public void Cook_carries_the_banana_between_the_stations()
    {
        Examples.Register();
        var play = PlaySession.Open("Examples/Stations").Wait(1);
        float leftStationX = play.Find("Left station").Transform.Position.X;
        float rightStationX = play.Find("Right station").Transform.Position.X;
        var banana = play.Find("Banana").Transform;
        var cook = play.Find<ComplexCharacter>("Cook");

        // The cook walks to the right station with empty hands, because the banana is at the left station.
        play.Tap("Right station").Wait(6);
        Assert.Equal(leftStationX, banana.Position.X, .01f);

        play.Tap("Left station").Wait(8);
        Assert.Same(cook.ItemHoldParent, banana.Parent);

        play.Tap("Right station").Wait(8);
        Assert.Equal(rightStationX, banana.Position.X, .01f);
    }
}
