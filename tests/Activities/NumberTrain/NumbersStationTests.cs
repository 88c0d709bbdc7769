using Mobbi;
using Mobbi.NumberTrain;

namespace Toybox.Activities.Tests;

public sealed class NumbersStationTests : TrainFixture
{
    [Fact]
    public void A_kid_returns_a_wrong_number_to_its_row()
    {
        var play = OpenStation("Numbers");
        var two = NumberRow[1];

        PutOnFirstPeg(play, two);

        play.WaitUntil(() => Train.trainCat!.Require<Animator>().IsInState("Sad"), timeout: 1);
        play.WaitUntil(() => Train.trainKids.Any(static kid => kid.BrickCarrying.IsUnloadingBrick));
        play.WaitUntil(() => two.Interactable && !Train.NumberPegs[0].IsOccupied);
        play.WaitUntil(() => two.Transform.Position == two.InitPos);
    }

    [Fact]
    public void No_kid_returns_a_wrong_number_that_the_player_has_already_removed()
    {
        var play = OpenStation("Numbers");
        var two = NumberRow[1];
        PutOnFirstPeg(play, two);

        two.SnapBack();
        play.Wait(5);

        Assert.DoesNotContain(Train.trainKids, static kid => kid.BrickCarrying.IsUnloadingBrick || !kid.Interactable);
    }

    static void PutOnFirstPeg(PlaySession play, NumberBrick wrongBrick)
    {
        var firstPeg = Train.NumberPegs[0];
        play.Wait(1).Touch(GetTouchPoint(wrongBrick)).MoveTo(GetTouchPoint(firstPeg)).Wait(.3f).Lift();
        Assert.True(firstPeg.HasWrongBrick);
    }

    [Fact]
    public void A_kid_standing_on_a_number_faces_the_player()
    {
        var play = OpenStation("Numbers");

        Leo.RideOn(NumberRow[0].SnapPegForHuman);
        play.Wait(1);

        Assert.InRange(Leo.Transform.Forward.Z, -1, -.7f);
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
