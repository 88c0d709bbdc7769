namespace Mobbi.NumberTrain.Tests;

public sealed class NumbersStationTests : TrainFixture
{
    static TrainKid[] KidsOnFloor => [.. Train.trainKids.Where(static kid => kid.SnapPeg is null)];

    [Fact]
    public void A_kid_returns_a_wrong_number_to_its_row()
    {
        var play = OpenStation("Numbers");
        var two = NumberRow[1];

        PutOnWrongPeg(play, two, Train.NumberPegs[0]);

        play.WaitUntil(() => Train.trainCat!.Require<Animator>().IsInState("Sad"), timeout: 1);
        play.WaitUntil(() => Train.trainKids.Any(static kid => kid.BrickCarrying.IsUnloadingBrick));
        play.WaitUntil(() => two.Interactable && !Train.NumberPegs[0].IsOccupied);
        play.WaitUntil(() => two.Transform.Position == two.InitPos);
    }

    [Fact]
    public void A_kid_who_is_tapped_on_the_way_to_a_wrong_number_still_returns_it()
    {
        var play = OpenStation("Numbers");
        PutOnWrongPeg(play, NumberRow[1], Train.NumberPegs[0]);
        play.WaitUntil(() => Leo.BrickCarrying.IsUnloadingBrick).Wait(.3f);

        play.Tap(GetTouchPoint(Leo));

        play.WaitUntil(() => !Train.NumberPegs[0].IsOccupied, timeout: 10);
    }

    [Fact]
    public void No_kid_returns_a_wrong_number_that_the_player_has_already_removed()
    {
        var play = OpenStation("Numbers");
        var two = NumberRow[1];
        PutOnWrongPeg(play, two, Train.NumberPegs[0]);

        two.SnapBack();
        play.Wait(5);

        Assert.DoesNotContain(Train.trainKids, static kid => kid.BrickCarrying.IsUnloadingBrick || !kid.Interactable);
    }

    [Fact]
    public void A_number_on_its_way_back_reaches_its_row_even_if_the_player_asks_for_a_hint()
    {
        var play = OpenStation("Numbers");
        var one = NumberRow[0];
        PutOnWrongPeg(play, one, Train.NumberPegs[1]);

        one.SnapBack();
        play.Wait(.1f);
        Numbers.CarriageBaseTapped();
        play.Wait(2);

        Assert.Equal(one.InitPos, one.Transform.Position);
    }

    static void PutOnWrongPeg(PlaySession play, NumberBrick brick, NumberPeg peg)
    {
        play.Wait(1).Touch(GetTouchPoint(brick)).MoveTo(GetTouchPoint(peg)).Wait(.3f).Lift();
        Assert.True(peg.HasWrongBrick);
    }

    [Fact]
    public void A_kid_standing_on_a_number_faces_the_player()
    {
        var play = OpenStation("Numbers");

        Leo.RideOn(NumberRow[0].SnapPegForHuman);
        play.Wait(1);

        Assert.InRange(Leo.Transform.Forward.Z, -1, -.7f);
    }

    [Fact]
    public void Kids_can_stand_on_all_numbers_in_front_of_the_train()
    {
        var play = OpenStation("Numbers");
        BaseSnapPeg[] seats = [NumberRow[1].SnapPegForHuman, NumberRow[2].SnapPegForHuman];

        foreach (var (kid, seat) in KidsOnFloor.Zip(seats))
        {
            var top = ToScreen(seat.Transform.Position + new Vector3(0, .2f, 0));
            play.Touch(GetTouchPoint(kid)).MoveTo(top).Wait(.5f).Lift().Wait(1);
            Assert.Equal(seat, kid.SnapPeg);
        }
    }

    [Fact]
    public void A_wrong_number_can_be_moved_to_its_peg_while_all_kids_are_seated()
    {
        var play = OpenStation("Numbers");
        foreach (var (kid, number) in KidsOnFloor.Zip(NumberRow.Skip(1))) kid.RideOn(number.SnapPegForHuman);
        var one = NumberRow[0];
        PutOnWrongPeg(play, one, Train.NumberPegs[1]);

        play.Touch(GetTouchPoint(one)).MoveTo(GetTouchPoint(Train.NumberPegs[0])).Wait(.3f).Lift();

        Assert.True(Train.NumberPegs[0].HasCorrectBrick);
    }

    [Theory]
    [InlineData(1, 2, 3)]
    [InlineData(4, 5, 6, 1, 2, 3)]
    public void Rows_with_three_consecutive_numbers_are_not_random_enough(params int[] row) =>
        Assert.False(NumbersStation.IsNumberSequenceRandomEnough(row));

    [Theory]
    [InlineData(2, 1, 3)]
    [InlineData(1, 2, 4, 3)]
    [InlineData]
    public void Rows_without_three_consecutive_numbers_are_random_enough(params int[] row) =>
        Assert.True(NumbersStation.IsNumberSequenceRandomEnough(row));
}
