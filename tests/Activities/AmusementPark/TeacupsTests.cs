namespace Mobbi.AmusementPark.Tests;

public sealed class TeacupsTests
{
    readonly PlaySession play;

    public TeacupsTests()
    {
        AmusementParkSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("AmusementPark/Teacups"));
        play.WaitUntil(static () => Game is { IsInView: true, IsSettingUpOnboardLevel: false });
    }

    static SpinningTeacupsSceneController Game => SpinningTeacupsSceneController.Instance;

    [Fact]
    public void The_cups_can_be_played_with_after_the_player_leaves_and_returns_while_they_are_replaced()
    {
        foreach (var cup in Game.teacups) Game.AddCorrectTottle(cup.GetTottle()!);
        play.WaitUntil(static () => Game.CurrentRound == 1);

        Game.HandleTransitionAway();
        Game.HandleTransitionIn();
        Game.HandleTransitionInComplete();

        play.WaitUntil(static () => !Game.IsCelebrating, timeout: 5);
        Assert.True(Game.ride.largeGear.IsTouchable);
    }

    [Fact]
    public void Each_cup_can_be_rotated_to_the_front()
    {
        foreach (var cup in Game.ride.seats)
        {
            Game.ride.RotateToCup(cup);
            play.Wait(3);
            Assert.Same(cup, Game.ride.NearestCupToCamera());
        }
    }

    [Fact]
    public void A_long_press_on_the_front_cup_keeps_it_in_front()
    {
        var frontCup = Game.ride.ActiveCup;

        HoldCup(frontCup);

        Assert.Same(frontCup, Game.ride.ActiveCup);
    }

    [Fact]
    public void A_long_press_on_a_cup_at_the_side_brings_it_to_the_front()
    {
        var sideCup = Game.ride.seats.Find(static cup => cup != Game.ride.ActiveCup)!;

        HoldCup(sideCup);

        Assert.Same(sideCup, Game.ride.ActiveCup);
    }

    [Fact]
    public void Tapping_a_rider_selects_the_cup()
    {
        var sideCup = Game.teacups.Find(static cup => cup != Game.ride.ActiveCup)!;

        play.Tap(sideCup.GetTottle()!.HeadTransform.Position.Add(y: .2f));

        Assert.Same(sideCup, Game.ride.ActiveCup);
    }

    [Fact]
    public void Faster_spinning_makes_the_rider_laugh_and_then_panic()
    {
        var cup = Game.ride.NearestCupToCamera();
        var rider = cup.GetTottle()!;
        play.WaitUntil(() => rider.IsIdle);

        play.Tap(cup.Transform.Position.Add(y: .3f)).Wait(.2f);
        Assert.IsType<TeacupsSittingLaughingState>(rider.CurrentState);

        play.Tap(cup.Transform.Position.Add(y: .3f)).Wait(.2f);
        Assert.IsType<TeacupSittingFreakingState>(rider.CurrentState);
    }

    [Fact]
    public void A_balloon_dragged_past_a_cup_of_another_colour_reaches_the_matching_cup()
    {
        play.Wait(2);
        var frontCup = Game.ride.ActiveCup;
        var balloons = Game.balloonSpawners.Select(static stand => stand.balloonPoint.Attached).OfType<BaseProp>();
        var balloon = balloons.First(prop => !frontCup.IsOfColour(prop.Require<Balloon>()));
        var matchingCup = Game.teacups.Find(cup => cup.IsOfColour(balloon.Require<Balloon>()))!;
        var matchingHand = matchingCup.GetTottle()!.balloonHoldPoints[0];
        var otherHand = frontCup.GetTottle()!.balloonHoldPoints[0];

        var grip = ToPixel(balloon.Transform.Position.Add(y: .9f));
        var gripOffset = grip - ToPixel(balloon.Transform.Position);
        var finger = play.Touch(grip).MoveTo(ToPixel(otherHand.Transform.Position) + gripOffset, seconds: .8f)
            .MoveTo(ToPixel(matchingHand.Transform.Position) + gripOffset, seconds: .8f);
        finger.Lift().Wait(.2f);

        Assert.Same(matchingHand, balloon.AttachPoint);
    }

    void HoldCup(SpinningTeacup cup) => play.Touch(cup.Transform.Position.Add(y: .3f)).Wait(.6f).Lift();

    static Vector2 ToPixel(Vector3 position) => Camera.Main!.ToScreen(position).AsVector2();
}
