using static Mobbi.TrainSetGo.Tests.TrainRide;
using static Mobbi.TrainSetGo.Tests.YardBuilding;

namespace Mobbi.TrainSetGo.Tests;

/// <summary>Tests for the figures in the train yard, which take a seat on the train when tapped.</summary>
public class YardFigureTests
{
    [Fact]
    public void A_tapped_figure_takes_the_foremost_free_seat_or_cheers_if_there_is_none()
    {
        var play = OpenAtFirstBoiler();
        var child = play.GetStation().trainStopTottles[^1];
        var seat = Train.trainCarts[0].tottleAttachPoints[0];
        play.Tap(child.Transform.Position + Vector3.UnitY).WaitUntil(() => child.IsAttached);
        Assert.Same(seat, child.AttachPoint);

        var other = play.GetStation().trainStopTottles[0];
        other.Transform.Position = other.Transform.Position with { X = seat.Transform.Position.X - 4 };
        play.Tap(other.Transform.Position + Vector3.UnitY).WaitUntil(() => !other.IsBusy);
        Assert.True(!other.IsAttached);
        Assert.True(other.IsTouchable);
        Assert.True(child.IsTouchable);
    }

    [Fact]
    public void Figures_without_a_seat_do_not_stand_inside_each_other()
    {
        var play = OpenAtFirstCarriage().Drag("Carriages", GetPointOnCart(1, 0)).Wait(2);
        var figures = play.GetStation().trainStopTottles;
        foreach (var seat in Building.GetTottleAttachPoints()) seat.ReserveFor(play.GetConductor());
        foreach (var tottle in figures) TapFigure(play, tottle);
        play.WaitUntil(() => !figures.Exists(tottle => tottle.IsBusy));
        float[] row = [.. figures.Select(tottle => tottle.Transform.Position.X).Order()];

        Assert.Equal(3, row.Length);
        Assert.All(row.Zip(row[1..]), pair => Assert.True(pair.Second - pair.First > 1.2f));
    }

    [Fact]
    public void A_figure_whose_seat_is_blocked_during_the_jump_lands_on_the_ground_and_can_be_touched()
    {
        var play = OpenAtFirstCarriage();
        var child = play.GetStation().trainStopTottles[^1];
        var seat = Train.trainCarts[1].tottleAttachPoints[0];
        TapFigure(play, child).WaitUntil(() => seat.IsReservedFor(child));
        seat.blockerAttachPoints = [FindBrick("Boiler").Get<BrickBuildingProp_MKTR>()!.AttachPoint!];
        play.Wait(2);

        Assert.True(child.IsTouchable);
        Assert.True(!child.IsAttached);
        Assert.Equal(0, child.Transform.Position.Y, .05f);
    }

    static PlaySession TapFigure(PlaySession play, TSG_Tottle figure)
    {
        const float FaceHeight = 1.8f;
        return play.Tap(figure.Transform.Position + new Vector3(0, FaceHeight, 0));
    }

    [Fact]
    public void A_conductor_left_on_the_line_is_back_when_the_train_returns()
    {
        var play = OpenAtFirstCarriage();
        var conductor = play.GetConductor();
        MainScene.ShowNavigationUI();
        play.Wait(1).LeaveStation();
        conductor.Detach();
        conductor.Transform.Position += new Vector3(200, 0, 0);
        play.ReturnToStation().WaitUntil(() => conductor.IsAttached);

        Assert.Equal([conductor], Train.tottlesOnTrain);
    }
}
