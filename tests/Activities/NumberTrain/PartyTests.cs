namespace Mobbi.NumberTrain.Tests;

public sealed class PartyTests : TrainFixture
{
    [Theory]
    [InlineData("ConfettiPresent")]
    [InlineData("BubblePresent")]
    [InlineData("RainbowPresent")]
    public void A_kid_can_look_over_the_present_that_it_holds(string name)
    {
        const float ChinHeight = .2f;

        OpenStation("Party").Drag(name, onto: "Leo", holdSeconds: .3f).Wait(4);

        var present = Leo.HeldProps.CelebPropInHands!;
        Assert.Equal(name, present.Name);
        Assert.InRange(present.Require<Collider>().Bounds.Max.Y, 0, Leo.HeadTransform.Position.Y + ChinHeight);
    }

    [Fact]
    public void A_second_finger_does_not_close_a_present_that_the_first_holds_open()
    {
        var play = OpenStation("Party");
        play.Touch("ConfettiPresent").Wait(.5f);

        play.Tap("ConfettiPresent").Wait(1);

        Assert.All(Scenes.FindAll<ConfettiPresent>().Single().confettiEmiters, static emitter => Assert.True(emitter.Rate > 0));
    }

    [Fact]
    public void A_second_finger_does_not_deflate_a_balloon_that_the_first_is_dragging()
    {
        var play = OpenStation("Party");
        var balloon = Scenes.FindAll<Balloon>().Find(static balloon => balloon.IsRespawning && balloon.Holder is null)!;
        play.Touch(balloon.topPartCollider.Bounds.Centre).MoveTo(Screen.Size / 2);

        play.Tap(balloon.topPartCollider.Bounds.Centre).Wait(3);

        Assert.True(balloon.IsHeld);
        Assert.True(balloon.animator.GetFloat("FillAmount") > .5f);
    }

    [Fact]
    public void A_cake_taken_from_a_kid_still_disappears_and_is_replaced()
    {
        var play = OpenStation("Party");
        var cake = Scenes.FindAll<Cake>().Single();
        Leo.HeldProps.HoldProp(cake);
        Leo.HeldProps.HandlePropAssigned(cake);
        play.Wait(1);

        Leo.HeldProps.HoldProp(null);
        play.Wait(4);

        Assert.NotEqual(cake, Scenes.FindAll<Cake>().Single());
    }

    [Fact]
    public void A_tap_does_not_interrupt_a_kid_who_takes_off_with_two_balloons()
    {
        var play = OpenStation("Party");
        var balloons = GiveTwoBalloonsToLeo();
        Leo.HeldProps.HandlePropAssigned(balloons[1]);

        play.Tap(GetTouchPoint(Leo)).Wait(4);

        Assert.True(Leo.Transform.Position.Y > 1);
    }

    [Fact]
    public void A_kid_who_loses_one_of_two_balloons_sinks_to_the_ground()
    {
        var balloons = LoseOneOfTwoBalloons(OpenStation("Party"));

        Assert.Equal(balloons[0], Leo.HeldProps.CelebPropInHands);
        Assert.False(Leo.IsInAir);
        Assert.True(Leo.Transform.Position.Y < .1f);
    }

    [Fact]
    public void A_kid_who_sinks_with_one_balloon_does_not_land_behind_the_presents()
    {
        LoseOneOfTwoBalloons(OpenStation("Party"));

        Assert.True(Scenes.FindAll<ConfettiPresent>().Single().Transform.Position.X - Leo.Transform.Position.X > .7f);
    }

    [Fact]
    public void A_balloon_that_bends_in_the_wind_can_be_touched_where_it_is_drawn()
    {
        var play = OpenStation("Party");
        var balloon = (Balloon)Leo.HeldProps.CelebPropInHands!;
        play.WaitUntil(() => balloon.animator.GetFloat("BendAmount") > .85f, timeout: 60);

        play.Touch(balloon.Require(Joint.Body).PointToWorld(new(0, .6f, 0)));

        Assert.True(balloon.IsHeld);
    }

    [Fact]
    public void A_tap_with_a_sliding_finger_does_not_take_the_balloon_from_a_kid()
    {
        var play = OpenStation("Party");
        var balloon = (Balloon)Leo.HeldProps.CelebPropInHands!;
        var pixel = ToScreen(balloon.topPartCollider.Bounds.Centre);

        play.Touch(pixel).MoveTo(pixel + new Vector2(.02f * Screen.Height, 0), seconds: .1f).Lift().Wait(1);

        Assert.Equal(balloon, Leo.HeldProps.CelebPropInHands);
    }

    // Lets Leo take off with two balloons, takes the second one away, and waits until he has landed.
    static List<Balloon> LoseOneOfTwoBalloons(PlaySession play)
    {
        var balloons = GiveTwoBalloonsToLeo();
        Leo.HeldProps.HandlePropAssigned(balloons[1]);
        play.Wait(4);
        Leo.HeldProps.ReleaseProp(balloons[1]);
        Assert.Equal(balloons[0], Leo.HeldProps.CelebPropInHands);
        play.Wait(6);
        return balloons;
    }

    [Fact]
    public void A_kid_who_takes_off_while_the_train_leaves_stays_at_the_party()
    {
        var play = OpenStation("Party");
        GiveTwoBalloonsToLeo();

        LeaveAndTurnBack(play, onTheWay: Leo.HeldProps.FloatWithTwoBalloons);
        play.Wait(5);

        Assert.True(Leo.IsInAir);
        Assert.InRange(GetTouchPoint(Leo).X, 0, Screen.Width);
    }

    static List<Balloon> GiveTwoBalloonsToLeo()
    {
        Leo.HeldProps.HoldProp(null);
        var balloons = Scenes.FindAll<Balloon>().FindAll(static balloon => balloon.IsRespawning);
        foreach (var balloon in balloons) Leo.HeldProps.HoldProp(balloon);
        return balloons;
    }
}
