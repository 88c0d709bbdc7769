using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo.Tests;

/// <summary>Tests for the figures that fetch luggage from the tower and throw it into the train.</summary>
public sealed class LuggageWorkerTests : RailStationFixture
{
    [Fact]
    public void Two_figures_sent_at_the_same_time_get_one_piece_each_even_if_they_are_tapped_again()
    {
        WaitForTower();
        play.Tap(Porter).Tap(Lady).Tap(Porter).Tap(Lady).Wait(.6f);
        // The piece of luggage follows the figure, which is dragged away meanwhile.
        play.WaitUntil(() => Tower.Pieces.Count == 4).Drag(Lady, to: Tower.Transform.Position + new Vector3(4, 5, 0)).Wait(2);

        Assert.Equal(4, Tower.Pieces.Count);
        Assert.NotEqual(GetHeldPiece(Porter), GetHeldPiece(Lady));
        Assert.All(Tower.FindAllPieces(), piece => Assert.True(piece.IsTouchable));
    }

    [Fact]
    public void Luggage_lands_in_front_of_the_porter_and_not_inside_him()
    {
        WaitForTower();
        play.Tap(Porter).WaitUntil(() => FindFigure(Porter).IsHoldingLuggage).Wait(.2f);

        var trunk = GetHeldPiece(Porter);
        Assert.Equal(trunk.armOffset, trunk.Transform.LocalPosition);
    }

    [Fact]
    public void The_porter_takes_a_piece_from_a_childs_hands_and_throws_it()
    {
        WaitForTower();
        var top = Tower.Pieces[^1];
        DragTo(top.Name, FindFigure(Girl).LuggageHoldPoint!.Transform, () => FindFigure(Girl).IsHoldingLuggage);
        LoadPiece(Porter, fetch: () => play.Tap(top.Name), load: () => play.Tap(Porter));

        Assert.DoesNotContain(top, Tower.FindAllPieces());
    }

    [Fact]
    public void A_porter_who_holds_luggage_rocks_it_to_invite_a_tap()
    {
        WaitForTower();
        play.Tap(Porter).WaitUntil(() => FindFigure(Porter) is { IsHoldingLuggage: true, IsBusy: false }).Wait(1);
        var trunk = GetHeldPiece(Porter).Transform;
        float low = trunk.Position.Y;
        play.WaitUntil(() => trunk.Position.Y > low + .3f, timeout: 10);
        int count = Tower.FindAllPieces().Count;
        play.Tap(Porter).WaitUntil(() => Tower.FindAllPieces().Count < count, timeout: 4);
    }

    [Fact]
    public void The_porter_waves_at_an_idle_player()
    {
        WaitForTower();
        play.Wait(3).WaitUntil(() => FindFigure(Porter).CurrentState is WavingState, timeout: 10);
    }

    [Fact]
    public void A_worker_who_got_off_at_another_station_is_back_for_the_next_visit()
    {
        SeatOnTrain(Porter);
        play.LeaveStation();
        var elsewhere = play.Find("Rail station").AddChild("Elsewhere").Add<SceneController_RAIL>();
        FindFigure(Porter).Detach();
        elsewhere.AddTottle(FindFigure(Porter));
        play.ReturnToStation().Wait(9);
        Assert.Empty(elsewhere.trainStopTottles);
        Assert.True(Vector3.Distance(Tower.workerTargetPoint.Position, FindFigure(Porter).Transform.Position) < 1.5f);
        LoadPiece(Porter, fetch: TapTrain, load: TapTrain);
    }
}
