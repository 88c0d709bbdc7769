using static Mobbi.PlayHouse.BathroomCharacterState;

namespace Mobbi.PlayHouse.Tests;

public sealed class BathroomTests
{
    static readonly Vector3 aboveBathtub = new(3.3f, 2.2f, -1.25f);

    readonly PlaySession play = TestHouse.Open("Bathroom").Wait(4);
    readonly BathroomController room = TestHouse.Find<BathroomController>();

    [Fact]
    public void A_parent_can_visit_a_bathing_kid_again_and_again()
    {
        play.Carry(room.kid, new(1.3f, 0, -1.25f)).Wait(1.5f).Tap("Bathtub").Wait(1);
        Assert.Equal(InBath, room.kid.State);
        Assert.False(room.kid.isPerformingInteraction);

        for (int visit = 0; visit < 2; visit++)
        {
            room.parentVisits.SendParentToBath();
            var parent = room.parentVisits.Parent!;
            play.WaitUntil(() => parent.State == OnStool);
            room.parentVisits.SendParentAway();
            play.WaitUntil(() => room.parentVisits.Parent is null);

            Assert.False(room.spots.Stool.IsOccupied);
        }
    }

    [Fact]
    public void Quick_taps_on_the_kid_do_not_keep_him_from_the_sink_after_the_toilet()
    {
        const int MaxTaps = 100;
        play.Wait(4);

        for (int tap = 0; tap < MaxTaps && room.kid.State != AtSink; tap++)
        {
            room.kid.OnTap(new());
            play.Wait(.2f);
        }

        Assert.Equal(AtSink, room.kid.State);
    }

    [Fact]
    public void A_kid_dropped_above_the_bathtub_falls_in()
    {
        play.Carry(room.kid, aboveBathtub).Wait(1);

        Assert.Equal(InBath, room.kid.State);
    }

    [Fact]
    public void A_kid_left_in_the_bathtub_is_still_there_when_the_player_returns()
    {
        play.Carry(room.kid, aboveBathtub).Wait(1);

        play.GoToNeighbour(1).GoToNeighbour(-1).Wait(1);

        Assert.Equal(InBath, room.kid.State);
    }

    [Fact]
    public void The_camera_looks_away_until_the_kid_is_taken_off_the_toilet()
    {
        play.Carry(room.kid, aboveBathtub).Wait(1);
        var camera = Camera.Main!.Transform;
        var initialPosition = camera.Position;

        play.Carry(room.kid, room.spots.Toilet.OccupyPeg.Transform.Position).Wait(1);
        Assert.True(Vector3.Distance(initialPosition, camera.Position) > 1);

        room.kid.LetGo();
        play.Wait(4);
        Assert.True(Vector3.Distance(initialPosition, camera.Position) < .2f);
        Assert.False(room.spots.Toilet.IsOccupied);
    }

    [Fact]
    public void A_kid_dragged_by_the_head_gets_into_the_bathtub()
    {
        play.DragByHead(room.kid, room.spots.Bathtub.Transform.Position.Add(y: .5f));

        Assert.Equal(InBath, room.kid.State);
    }

    [Fact]
    public void A_kid_dragged_by_the_head_out_of_the_bathtub_gets_onto_the_toilet()
    {
        play.DragByHead(room.kid, room.spots.Bathtub.Transform.Position.Add(y: .5f)).Wait(3);

        play.DragByHead(room.kid, room.spots.Toilet.Transform.Position.Add(y: .5f));

        Assert.Equal(OnToilet, room.kid.State);
    }

    [Fact]
    public void The_sound_of_water_lasts_as_long_as_any_faucet_runs()
    {
        var hot = room.spots.Sink.faucets[0];
        var cold = room.spots.Sink.faucets[1];
        hot.Toggle();
        play.Wait(3);

        cold.Toggle();
        cold.Toggle();
        play.Wait(3);
        Assert.True(room.waterLoopAudio.IsPlaying);

        hot.Toggle();
        Assert.False(room.waterLoopAudio.IsPlaying);
    }
}
