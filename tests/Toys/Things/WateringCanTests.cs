using Toybox.Toys.Household;

namespace Toybox.Toys.Tests.Things;

public sealed class WateringCanTests
{
    readonly PlaySession play = PlaySession.Open<Kitchen>();
    readonly WateringCan can;
    readonly Vector3 initialPosition;
    int hits;

    public WateringCanTests()
    {
        can = play.Find<WateringCan>("Watering can");
        initialPosition = can.Transform.Position;
        can.OnWaterHit += _ => hits++;
    }

    [Fact]
    public void Dragged_watering_can_waters_until_it_is_released()
    {
        var finger = play.Touch(can.Name).MoveTo(new Vector3(0, 3, 2), seconds: .5f).Wait(1);
        Assert.True(can.IsWatering);
        Assert.True(hits > 0);

        finger.Lift().Wait(1.5f);
        Assert.False(can.IsWatering);
        Assert.Equal(0, Vector3.Distance(initialPosition, can.Transform.Position), .01f);
    }

    [Fact]
    public void Watering_can_that_waters_automatically_cannot_be_dragged_until_it_has_returned()
    {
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
