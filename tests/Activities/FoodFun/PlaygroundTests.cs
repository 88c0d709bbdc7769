namespace Mobbi.FoodFun.Tests;

/// <summary>Tests for the playground in the pizza park: its slide, its swing and its bird.</summary>
public sealed class PlaygroundTests
{
    readonly PlaySession play = FoodFunTestScene.Open("Park");

    static PizzaParkController Park => PizzaParkController.Instance!;

    static ParkSlide Slide => Park.slide;

    static ParkSwing Swing => Park.swing;

    [Fact]
    public void A_kid_taken_off_the_steps_while_climbing_frees_the_step()
    {
        var (firstStep, secondStep) = (Slide.occupyPegs[0], Slide.occupyPegs[1]);
        var kid = firstStep.AttachedItemAsHuman!;
        play.Wait(1).Tap(kid, above: .9f).Wait(.2f);
        Assert.Same(kid, secondStep.AttachedItem);

        play.Carry(kid, to: new(2, 1, -1), above: .9f).Wait(2);

        AssertIsOnGround(kid);
        Assert.Null(firstStep.AttachedItem);
        Assert.Null(secondStep.AttachedItem);
    }

    [Fact]
    public void A_kid_lands_beside_the_pegs_if_all_are_taken()
    {
        var kid = Slide.topOfChute.AttachedItemAsHuman!;
        foreach (var peg in Slide.bouncePegs) peg.ReserveFor(Park.pug);

        const float RideSeconds = 3.5f;
        play.Wait(1).Tap(kid, above: .7f).Wait(RideSeconds);

        AssertIsOnGround(kid);
        Assert.False(kid.IsBusy || kid.IsSitting());
    }

    static void AssertIsOnGround(Human kid)
    {
        Assert.Null(kid.Seat);
        Assert.Equal(0, kid.Transform.Position.Y);
    }

    [Fact]
    public void The_swing_is_dragged_from_its_current_angle_and_no_further_than_its_limit()
    {
        var bar = Swing.seat.Position;
        play.Tap(bar).WaitUntil(static () => Swing.SeatAngle < -8);

        var finger = play.Touch(bar);
        float angleAtPress = Swing.SeatAngle;
        finger.MoveBy(x: 30, seconds: .1f);
        Assert.InRange(Swing.SeatAngle, Swing.frontswingMaxAngle, angleAtPress);

        float pixelsToLimit = -Swing.frontswingMaxAngle / Swing.swingingSpeed;
        finger.MoveBy(x: pixelsToLimit);
        Assert.Equal(Swing.frontswingMaxAngle, Swing.SeatAngle);

        finger.Lift().Wait(1.5f);
        Assert.Equal(0, Swing.SeatAngle, .01f);
    }

    [Fact]
    public void A_released_swing_does_not_rise_higher_than_the_player_pulled_it()
    {
        float pixelsToLimit = Swing.backswingMaxAngle / Swing.swingingSpeed;

        play.Touch(Swing.seat.Position).MoveBy(-pixelsToLimit).Lift();

        float maxAngle = 0;
        for (int frame = 0; frame < 90; frame++)
        {
            play.Wait(Time.FrameSeconds);
            maxAngle = MathF.Max(maxAngle, MathF.Abs(Swing.SeatAngle));
        }
        Assert.InRange(maxAngle, 1, Swing.backswingMaxAngle);
    }

    [Fact]
    public void A_second_finger_does_not_take_the_swing_from_the_first()
    {
        var finger = play.Touch(Swing.seat.Position).MoveBy(x: -100);
        float angle = Swing.SeatAngle;

        play.Tap(Swing.seat.Position);
        play.Touch(Swing.seat.Position).MoveBy(x: 50).Lift();
        Assert.Equal(angle, Swing.SeatAngle);

        finger.MoveBy(x: -30);
        Assert.True(Swing.SeatAngle > angle);
    }

    [Fact]
    public void Quick_taps_do_not_hold_the_swing_back()
    {
        float maxAngle = 0;
        for (int tap = 0; tap < 8; tap++)
        {
            play.Tap(Swing.seat.Position).Wait(.1f);
            maxAngle = MathF.Max(maxAngle, Swing.SeatAngle);
        }
        Assert.True(maxAngle > 10);
    }

    [Fact]
    public void The_bird_hovers_until_the_third_tap_and_then_returns_to_its_perch()
    {
        var bird = play.Find<Bird>("Bird");
        float perchHeight = bird.Transform.Position.Y;

        int hoveringTaps = bird.maxCount - 1;
        for (int i = 0; i < hoveringTaps; i++) play.Tap("Bird").WaitUntil(() => bird.State == Bird.BirdState.Waiting);
        play.Wait(10);
        Assert.Equal(perchHeight + hoveringTaps * bird.clickFlyIncreaseAmout, bird.Transform.Position.Y, .01f);
        Assert.False(bird.activePeg.IsAvailable);

        play.Tap("Bird");
        Assert.True(bird.activePeg.IsAvailable);

        play.WaitUntil(() => bird.State == Bird.BirdState.Perched);
        Assert.Equal(perchHeight, bird.Transform.Position.Y, .01f);
    }

    [Fact]
    public void Repeated_taps_never_move_the_bird_off_the_screen()
    {
        var bird = play.Find<Bird>("Bird");
        for (int tap = 0; tap < 6; tap++) play.Tap(bird, above: .3f).Wait(1.2f);
        Assert.True(Camera.Main!.IsInView(bird.Transform.Position.Add(y: .6f)));
    }
}
