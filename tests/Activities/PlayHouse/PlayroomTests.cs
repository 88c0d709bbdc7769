namespace Mobbi.PlayHouse.Tests;

public sealed class PlayroomTests
{
    readonly PlaySession play = House.Open("Playroom");
    readonly PlayroomController room = House.Find<PlayroomController>();

    [Fact]
    public void A_kid_dragged_by_the_head_gets_onto_the_horse_and_stays_off_after_being_dragged_off()
    {
        var kid = room.KidsInScene.Find(static kid => kid.Seat is null)!;
        var saddle = room.RockingHorseSnapPeg.Transform;
        play.DragByHead(kid, saddle.Position);
        Assert.True(kid.IsOnHorse);
        play.Wait(1).DragByHead(kid, saddle.Position.Add(y: -.2f));
        Assert.Null(kid.Seat);
    }

    [Fact]
    public void An_undisturbed_bounce_lands_nine_times()
    {
        var kid = room.KidsInScene[0];
        play.Tap(kid.Name).WaitUntil(() => !kid.Bouncing.IsBouncing);
        Assert.Equal(9, kid.Bouncing.JumpCount);
        Assert.Equal(kid.Marker!.Transform.Position.Y, kid.Transform.Position.Y);
    }

    [Fact]
    public void Five_changes_of_direction_throw_the_rider_off_and_free_the_saddle()
    {
        var kid = room.KidsInScene[1];
        var horse = room.playroomRockingHorse;
        play.Carry(kid, horse.saddle.Transform.Position);
        var grip = House.PixelOf(horse.Transform.Position);
        int pointerId = play.Press(grip);
        for (int change = 0; change < 5; change++)
        {
            Assert.False(horse.BackFlipped);
            play.Move(pointerId, grip.Add(x: change % 2 == 0 ? 80 : -80), seconds: .25f);
        }
        play.Release(pointerId).Wait(1.5f);
        Assert.Null(kid.Seat);
        Assert.Null(horse.saddle.AttachedItem);
    }

    [Fact]
    public void A_kid_carried_from_the_slide_across_the_couch_stands_up_and_faces_the_player()
    {
        var kid = room.KidsInScene[2];
        play.Carry(kid, new(-3.4f, 0, kid.dragZ)).Wait(2.5f);
        Assert.False(kid.IsSitting());
        Assert.InRange(kid.Transform.Forward.Z, -1, -.5f);
    }

    [Fact]
    public void Invitations_skip_activities_without_a_kid_and_end_with_a_toy()
    {
        var sitter = room.KidsInScene[0];
        var slider = room.KidsInScene[2];
        room.PickTimeout(1);
        play.Wait(.3f);
        Assert.True(slider.animator!.IsInState("Wave"));
        Assert.Equal(sitter.Marker!.Transform.Position.Y, sitter.Transform.Position.Y);

        play.Carry(slider, new(-3, 0, slider.dragZ)).Wait(1);
        room.PickTimeout(1);
        play.Wait(.1f);
        Transform[] toys = [room.radio.Transform, room.playroomGuitar.Transform, room.balloonDraw.Transform];
        Assert.All(room.KidsInScene, kid => Assert.Contains(kid.ObjectOfInterest, toys));
    }

    [Fact]
    public void After_the_disco_the_lamp_is_off_and_the_radio_crackles_again()
    {
        var lamp = room.radio.discoBall.lightToggle;
        play.Tap("Lamp").Tap("Radio").Wait(1).Tap("Radio").Wait(1);
        Assert.False(lamp.IsToggledOn);
        room.radio.StaticWobble();
        Assert.True(room.radio.aSourceLoop is { IsPlaying: true, Volume: 1 });
        play.Tap("Lamp");
        Assert.True(lamp.lightRays.IsActiveInHierarchy);
    }

    [Theory]
    [InlineData(.1f)]
    [InlineData(.9f)]
    public void The_guitar_can_be_dropped_anywhere_on_a_kid(float height)
    {
        var kid = room.KidsInScene[2];
        play.Carry(kid, new(1.5f, 0, kid.dragZ)).Wait(2.5f);
        var box = kid.Require<Collider>().Bounds;
        int pointerId = play.Press(House.PixelOf(room.playroomGuitar.Transform.Position.Add(y: .3f)));
        var position = House.PixelOf(kid.Transform.Position with { Y = float.Lerp(box.Min.Y, box.Max.Y, height) });
        play.Move(pointerId, position, seconds: .1f).Release(pointerId).Wait(.1f);
        Assert.True(kid.IsHoldingGuitar);
        Assert.True(room.playroomGuitar is { IsSnapped: true, IsPlaying: true });
        play.Wait(5);
        Assert.False(room.playroomGuitar.IsPlaying);
    }

    [Fact]
    public void A_kid_who_gets_the_guitar_on_the_couch_comes_forward_to_where_it_is_not_covered()
    {
        var kid = room.KidsInScene[0];
        int pointerId = play.Press(House.PixelOf(room.playroomGuitar.Transform.Position.Add(y: .3f)));
        play.Move(pointerId, House.PixelOf(kid.GuitarPoint.Position), seconds: .3f).Wait(.6f).Release(pointerId).Wait(.1f);
        Assert.True(kid.IsHoldingGuitar);
        play.Wait(1.5f);
        Assert.Equal(new(kid.floorLevel, kid.dragZ), new Vector2(kid.Transform.Position.Y, kid.Transform.Position.Z));
    }

    [Fact]
    public void The_drawer_provides_sixteen_balloons_that_stay_on_the_screen()
    {
        for (int tap = 0; tap < 18; tap++)
        {
            room.balloonDraw.OnPointerClick(new());
            play.Wait(2);
        }
        play.Wait(30);
        Assert.Equal(16, room.balloonDraw.BalloonCount);
        Assert.Equal(16, Scenes.FindAll<Balloon>().Count(balloon => balloon.balloonMesh.IsVisible));

        // Moves a balloon off the screen, as if the others had pushed it there.
        var lost = Scenes.FindAll<Balloon>()[0];
        lost.Transform.Position = new(6.5f, 8, lost.Transform.Position.Z);
        play.Wait(1);
        Assert.True(lost.balloonMesh.IsVisible);
    }

    [Fact]
    public void No_place_stays_reserved_however_wildly_the_kids_are_dragged_about()
    {
        var kids = Scenes.FindAll<PlayroomKid>();
        var pegs = kids.SelectMany(kid => kid.snapPegs).Distinct().ToArray();
        var random = new Random(1);
        // Disables swipes, so that a drag that misses the flying child does not change the scene.
        SubSceneSession.Current!.DisablesSwipes = true;
        for (int action = 0; action < 300; action++)
        {
            var kid = kids[random.Next(kids.Count)];
            if (random.Next(2) == 0) play.Tap(House.PixelOf(kid.Transform.Position.Add(y: .7f)));
            else if (random.Next(4) == 0) play.Carry(kid, room.bottomStepsPoint.Position.Add(x: -.7f));
            else play.Carry(kid, pegs[random.Next(pegs.Length)].Transform.Position.Add(y: random.Next(2) * 1.2f));
            play.Wait(random.NextSingle());
            if (action % 10 > 0) continue;

            play.Wait(2);
            Assert.All(pegs, peg => Assert.Equal(kids.Find(candidate => candidate.Seat == peg), peg.AttachedItem));
            Assert.All(room.EnvironmentCheckMarkers.Where(marker => marker.AttachedAnimal is not null),
                marker => Assert.Equal(marker.SnapPeg, marker.AttachedAnimal!.Seat));
            Assert.Equal(room.playroomGuitar.IsSnapped ? 1 : 0, kids.Count(candidate => candidate.IsHoldingGuitar));
        }
    }
}
