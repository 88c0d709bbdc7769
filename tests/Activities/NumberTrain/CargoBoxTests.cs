namespace Toybox.Activities.Tests;

public sealed class CargoBoxTests : TrainFixture
{
    [Fact]
    public void Tapping_a_kid_in_a_cargo_box_opens_the_box()
    {
        var play = OpenStation("LoadUp");
        Leo.RideOn(Train.carriages[0].cargoCabins[0].snapPegForHuman);

        play.Wait(2).Tap(Leo.HeadTransform.Position).Wait(1);

        Assert.True(Train.carriages[0].IsCargoOpen);
    }

    [Fact]
    public void A_kid_can_be_dragged_out_of_an_open_cargo_box()
    {
        var play = OpenStation("LoadUp");
        var seat = Train.carriages[0].cargoCabins[0].snapPegForHuman;
        Leo.RideOn(seat);
        play.Wait(2).Tap(Leo.HeadTransform.Position).Wait(1);

        play.Touch(Leo.HeadTransform.Position).MoveTo(new Vector2(.2f, .2f) * Screen.Size).Wait(.3f).Lift().Wait(2);

        Assert.NotEqual(seat, Leo.SnapPeg);
    }
}
