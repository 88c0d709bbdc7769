using static Mobbi.PlayHouse.BathroomCharacterState;

namespace Mobbi.PlayHouse.Tests;

public sealed class BathroomTests
{
    readonly PlaySession play = House.Open("Bathroom").Run(4);
    readonly BathroomController room = House.The<BathroomController>();

    [Fact]
    public void A_kid_who_has_hopped_into_the_tub_is_visited_again_and_again()
    {
        play.Carry(room.kid, new(1.3f, 0, -1.25f)).Run(1.5f).Tap("Bathtub").Run(1);
        Assert.Equal(InBath, room.kid.State);
        Assert.False(room.kid.isPerformingInteraction);

        for (int visit = 0; visit < 2; visit++)
        {
            room.visits.ComeToBath();
            var parent = room.visits.Parent!;
            play.RunUntil(() => parent.State == OnStool);
            room.visits.Leave();
            play.RunUntil(() => room.visits.Parent is null);
            Assert.False(room.spots.Stool.IsOccupied);
        }
    }

    [Fact]
    public void A_kid_who_was_left_in_the_tub_is_still_there_when_the_child_comes_back()
    {
        play.Carry(room.kid, new(3.3f, 2.2f, -1.25f)).Run(1).GoToNeighbour(1).GoToNeighbour(-1).Run(1);
        Assert.Equal(InBath, room.kid.State);
    }

    [Fact]
    public void Dropped_over_the_tub_the_kid_falls_in_and_taken_off_the_toilet_he_frees_the_camera()
    {
        play.Carry(room.kid, new(3.3f, 2.2f, -1.25f)).Run(1);
        Assert.Equal(InBath, room.kid.State);

        var eye = Camera.Main!.Transform;
        var rest = eye.Position;
        play.Carry(room.kid, room.spots.Toilet.OccupyPeg.Transform.Position).Run(1);
        Assert.True(Vector3.Distance(rest, eye.Position) > 1);
        room.kid.LetGo();
        play.Run(4);
        Assert.True(Vector3.Distance(rest, eye.Position) < .2f);
        Assert.False(room.spots.Toilet.IsOccupied);
    }

    [Fact]
    public void Led_by_the_head_the_kid_gets_into_the_tub_and_onto_the_toilet()
    {
        play.Lead(room.kid, room.spots.Bathtub.Transform.Position.Add(y: .5f));
        Assert.Equal(InBath, room.kid.State);
        play.Run(3).Lead(room.kid, room.spots.Toilet.Transform.Position.Add(y: .5f));
        Assert.Equal(OnToilet, room.kid.State);
    }

    [Fact]
    public void Water_is_heard_for_as_long_as_any_faucet_runs()
    {
        var hot = room.spots.Sink.faucets[0];
        var cold = room.spots.Sink.faucets[1];
        hot.Toggle();
        play.Run(3);
        cold.Toggle();
        cold.Toggle();
        play.Run(3);
        Assert.True(room.waterLoopAudio.IsPlaying);
        hot.Toggle();
        Assert.False(room.waterLoopAudio.IsPlaying);
    }

    [Fact]
    public void Hand_washing_begins_anew_when_it_was_left_under_running_water()
    {
        var game = room.spots.Sink.handwashingActivity;
        game.Open();
        Assert.False(game.exitIcon.IsActive);
        play.Run(6).Tap("Wet").Run(1);
        game.ExitHandWashing();
        game.Open();
        play.Run(12);
        Assert.Equal((0, HandwashingAction.Waiting), (game.CurrentState, game.currentAction));
        Assert.False(game.waterPouring.wetAnimator.GetBool("Fill"));
    }

    [Fact]
    public void The_washing_song_and_its_time_go_on_only_while_the_hands_are_rubbed()
    {
        var game = room.spots.Sink.handwashingActivity;
        var song = game.bubbleSpawner.washingSongSource;
        game.Open();
        play.Run(6).Tap("Wet").Run(5).Tap("Soap").Run(20);
        Assert.True(game.InteractionBubbles);
        Assert.Contains(game.soap.soapBubbles, blob => blob.Object.IsActive);

        for (int tap = 0; tap < 5; tap++) play.Tap("Hands").Run(1);
        Assert.InRange(game.bubbleSpawner.WashingTime, .8f, 1.2f);
        Assert.True(song.IsPaused);
        Assert.InRange(song.Position, .8f, 1.4f);
    }

    [Fact]
    public void Neither_two_fingers_nor_a_narrower_window_get_the_towel_out_of_the_picture()
    {
        var game = room.spots.Sink.handwashingActivity;
        game.Open();
        play.Run(6);
        for (int step = 0; step < 4; step++) game.NextStage();
        play.Run(2);
        int[] fingers = [play.Press("Towel"), play.Press("Towel")];
        foreach (int pointerId in fingers) play.Move(pointerId, .97f * Screen.Size, .5f);
        foreach (int pointerId in fingers) play.Release(pointerId);
        Screen.Resize(960, 720);
        play.Run(.1f);
        int again = play.Press(.97f * Screen.Size);
        play.Move(again, House.PixelOf(game.towel.handsCenterPoint.Position), .5f).Run(2);
        Assert.True(game.towel.IsDry);
    }
}
