namespace Mobbi.NumberTrain.Tests;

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
    public void Tapping_a_loaded_brick_opens_the_box()
    {
        var play = OpenStation("LoadUp");
        var carriage = Train.carriages[0];
        var brick = Scenes.FindAll<LoadUpBrick>().First(brick => brick.IsActiveAndEnabled && brick.ColorIndex == carriage.ColorIndex);
        brick.GoToCarriage(carriage);
        play.WaitUntil(() => carriage.loadUpBricks.Contains(brick)).Wait(1);

        play.Tap(GetTouchPoint(brick)).Wait(1);

        Assert.True(carriage.IsCargoOpen);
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

    [Fact]
    public void A_brick_in_a_carriage_for_another_colour_jumps_out_and_returns_to_its_row()
    {
        var play = OpenStation("LoadUp");
        var carriage = Train.carriages[0];
        var brick = Scenes.FindAll<LoadUpBrick>().First(brick => brick.IsActiveAndEnabled && brick.ColorIndex != carriage.ColorIndex);

        brick.GoToCarriage(carriage);
        play.WaitUntil(() => carriage.loadUpBricks.Contains(brick)).Wait(4);

        Assert.Empty(carriage.loadUpBricks);
        Assert.Equal(brick.InitPos, brick.Transform.Position);
        Assert.True(brick.Interactable);
    }
}
