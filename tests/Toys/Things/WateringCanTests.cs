using Toybox.Toys.Household;

namespace Toybox.Toys.Tests.Things;

public sealed class WateringCanTests
{
    readonly PlaySession play = PlaySession.Open<Kitchen>();

    [Fact]
    public void Watering_can_is_dragged_or_waters_automatically_and_returns()
    {
        var can = play.Find<WateringCan>("Watering can");
        var initialPosition = can.Transform.Position;
        int hits = 0;
        can.OnWaterHit += _ => hits++;
        var finger = play.Touch(can.Name).MoveTo(new Vector3(0, 3, 2), seconds: .5f).Wait(1);
        Assert.True(can.IsWatering);
        Assert.True(hits > 0);

        finger.Lift().Wait(1.5f);
        Assert.False(can.IsWatering);
        Assert.Equal(0, Vector3.Distance(initialPosition, can.Transform.Position), .01f);

        hits = 0;
        can.AutoWater();
        play.Wait(.7f);
        can.AutoWater();
        Assert.True(can is { IsWatering: true, IsDraggable: false });

        play.Wait(4);
        Assert.True(hits > 0);
        Assert.True(can is { IsWatering: false, IsAutoWatering: false, IsDraggable: true });
        Assert.Equal(0, Vector3.Distance(initialPosition, can.Transform.Position), .01f);
    }
}
