using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo.Tests;

/// <summary>Tests for figures at the railway station that have taken a seat on the train.</summary>
public sealed class RailStationRiderTests : RailStationFixture
{
    [Fact]
    public void A_rider_can_load_luggage_from_the_seat()
    {
        SeatOnTrain(Lady);
        play.LeaveStation().ReturnToStation();
        WaitForTower();

        LoadPiece(Lady, fetch: () => play.Tap(Lady), load: () => play.Tap(Lady));
    }

    [Fact]
    public void A_rider_reads_the_newspaper_aloud_but_does_not_take_it_along()
    {
        var home = play.Find(Newspaper).Transform.Position;
        SeatOnTrain(Lady);
        play.LeaveStation().ReturnToStation();
        WaitForTower();
        GiveNewspaper(Lady);
        Assert.True(Sound.IsPlaying(VO.tsg_reading_story_loop));

        play.LeaveStation();

        Assert.False(Sound.IsPlaying(VO.tsg_reading_story_loop));
        Assert.Equal(0, Vector3.Distance(home, play.Find(Newspaper).Transform.Position), .01f);
        Assert.True(FindFigure(Lady) is { IsAttachedToTrain: true, IsHoldingProp: false, animator.IsHoldingItem: false });
    }

    [Fact]
    public void The_passenger_gets_off_for_the_next_tower_and_finds_a_way_past_another_figure()
    {
        Tower.towerHeight = 1;
        WaitForTower();
        SeatOnTrain(Traveller);
        GiveNewspaper(Traveller);
        FindFigure(Girl).Transform.Position = Tower.tottleTargetPoint.Position;
        LoadPiece(Porter, fetch: () => play.Tap(Porter), load: () => play.Tap(Porter));
        WaitForTower();

        Assert.True(FindFigure(Traveller) is { IsAttached: false, IsTouchable: true, IsHoldingProp: false });
    }

    [Fact]
    public void Worker_and_passenger_get_off_when_the_train_parks_again_and_the_tower_stays()
    {
        WaitForTower();
        var pieces = Tower.Pieces.ToArray();
        SeatOnTrain(Porter);
        SeatOnTrain(Traveller);
        Tower.ResetScene();
        play.Wait(3);

        Assert.All([Porter, Traveller], name => Assert.True(FindFigure(name) is { IsAttached: false, IsTouchable: true }, name));
        Assert.Equal(pieces, Tower.Pieces);
    }
}
