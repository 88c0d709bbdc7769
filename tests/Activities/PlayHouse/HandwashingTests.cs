namespace Mobbi.PlayHouse.Tests;

public sealed class HandwashingTests
{
    readonly PlaySession play = TestHouse.Open("Bathroom").Wait(4);
    readonly BathroomController room = TestHouse.Find<BathroomController>();

    HandwashingController Game => room.spots.Sink.handwashingActivity;

    static Vector2 ScreenCorner => .97f * Screen.Size;

    [Fact]
    public void The_first_game_of_hand_washing_cannot_be_left_early()
    {
        Game.Open();

        Assert.False(Game.exitIcon.IsActive);
    }

    [Fact]
    public void Hand_washing_starts_again_from_the_beginning_after_it_was_left_under_running_water()
    {
        Game.Open();
        play.Wait(6).Tap("Wet").Wait(1);
        Game.ExitHandWashing();

        Game.Open();
        play.Wait(12);

        Assert.Equal((0, HandwashingAction.Waiting), (Game.CurrentState, Game.currentAction));
        Assert.False(Game.waterPouring.wetAnimator.GetBool("Fill"));
    }

    [Fact]
    public void Soap_stays_on_the_hands_until_the_player_rubs_them()
    {
        OpenGameAndTakeSoap();

        Assert.True(Game.InteractionBubbles);
        Assert.Contains(Game.soap.soapBubbles, blob => blob.Object.IsActive);
    }

    [Fact]
    public void The_washing_song_and_its_timer_only_run_while_the_hands_are_rubbed()
    {
        var song = Game.bubbleSpawner.washingSongSource;
        OpenGameAndTakeSoap();

        for (int tap = 0; tap < 5; tap++) play.Tap("Hands").Wait(1);

        Assert.InRange(Game.bubbleSpawner.WashingTime, .8f, 1.2f);
        Assert.True(song.IsPaused);
        Assert.InRange(song.Position, .8f, 1.4f);
    }

    [Fact]
    public void The_towel_stays_on_the_screen_with_two_fingers_and_in_a_narrower_window()
    {
        OpenGameAtDryingStep();

        DragTowelToCornerWithTwoFingers();
        Screen.Resize(width: 960, height: 720);
        play.Wait(.1f);

        play.Touch(ScreenCorner).MoveTo(Game.towel.handsCenterPoint.Position, seconds: .5f).Wait(2);
        Assert.True(Game.towel.IsDry);
    }

    [Fact]
    public void A_towel_that_is_let_go_too_early_invites_an_idle_player()
    {
        OpenGameAtDryingStep();
        play.Tap("Towel").Wait(2);

        play.WaitUntil(() => MathF.Abs(Game.towel.Transform.Up.X) > .05f, timeout: 10);

        Assert.False(Game.towel.IsDry);
    }

    [Fact]
    public void The_towel_stays_with_its_finger_when_a_second_one_taps_it()
    {
        OpenGameAtDryingStep();
        var finger = play.Touch("Towel").MoveTo(.7f * Screen.Size);

        play.Tap("Towel");
        finger.MoveTo(Game.towel.handsCenterPoint.Position).Wait(2);

        Assert.True(Game.towel.IsDry);
    }

    [Fact]
    public void The_hands_stay_with_their_finger_when_a_second_one_slips_on_them()
    {
        Game.Open();
        play.Wait(6);
        var hands = TestHouse.Find<DraggingHands>().handRect;
        var finger = play.Touch("Hands");
        finger.MoveTo(finger.Position + .1f * new Vector2(Screen.Height));
        var second = play.Touch("Hands");
        second.MoveTo(second.Position + .03f * new Vector2(Screen.Height)).Lift();
        var position = hands.AnchoredPosition;

        finger.Wait(1);

        Assert.Equal(position, hands.AnchoredPosition);
    }

    void OpenGameAtDryingStep()
    {
        const int DryingStep = 4;
        Game.Open();
        play.Wait(6);
        while (Game.CurrentState < DryingStep) Game.NextStage();
        play.Wait(2);
    }

    void DragTowelToCornerWithTwoFingers()
    {
        TestFinger[] fingers = [play.Touch("Towel"), play.Touch("Towel")];
        foreach (var finger in fingers) finger.MoveTo(ScreenCorner, seconds: .5f);
        foreach (var finger in fingers) finger.Lift();
    }

    void OpenGameAndTakeSoap()
    {
        Game.Open();
        play.Wait(6).Tap("Wet").Wait(5).Tap("Soap").Wait(20);
    }
}
