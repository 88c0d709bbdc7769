namespace Mobbi.PlayHouse.Tests;

public sealed class PlayroomTests
{
    // First prompt of an invitation that begins with an activity for which no kid is in place.
    const int PromptWithoutKid = 1;

    readonly PlaySession play = TestHouse.Open("Playroom");
    readonly PlayroomController room = TestHouse.Find<PlayroomController>();

    // Kids at the beginning of each test: one sits on the couch, another one on the slide.
    PlayroomKid KidOnCouch => room.KidsInScene[0];

    PlayroomKid KidOnSlide => room.KidsInScene[2];

    [Fact]
    public void A_kid_dragged_by_the_head_gets_onto_the_horse()
    {
        var kid = FindStandingKid();

        play.DragByHead(kid, room.RockingHorseSnapPeg.Transform.Position);

        Assert.True(kid.IsOnHorse);
    }

    [Fact]
    public void A_kid_dragged_off_the_horse_by_the_head_stays_off()
    {
        var kid = FindStandingKid();
        var saddle = room.RockingHorseSnapPeg.Transform;
        play.DragByHead(kid, saddle.Position).Wait(1);

        play.DragByHead(kid, saddle.Position.Add(y: -.2f));

        Assert.Null(kid.Seat);
    }

    [Fact]
    public void An_undisturbed_bounce_lands_nine_times()
    {
        var kid = KidOnCouch;

        play.Tap(kid.Name).WaitUntil(() => !kid.Bouncing.IsBouncing);

        Assert.Equal(9, kid.Bouncing.JumpCount);
        Assert.Equal(kid.Marker!.Transform.Position.Y, kid.Transform.Position.Y);
    }

    [Fact]
    public void Five_changes_of_direction_throw_the_rider_off_and_free_the_saddle()
    {
        const int DirectionChanges = 5;
        var kid = room.KidsInScene[1];
        var horse = room.playroomRockingHorse;
        play.Carry(kid, horse.saddle.Transform.Position);

        var grip = TestHouse.PixelOf(horse.Transform.Position);
        var finger = play.Touch(grip);
        for (int change = 0; change < DirectionChanges; change++)
        {
            Assert.False(horse.BackFlipped);
            finger.MoveTo(grip.Add(x: change % 2 == 0 ? 80 : -80), seconds: .25f);
        }
        finger.Lift().Wait(1.5f);

        Assert.Null(kid.Seat);
        Assert.Null(horse.saddle.AttachedItem);
    }

    [Fact]
    public void A_kid_carried_from_the_slide_across_the_couch_stands_up_and_faces_the_player()
    {
        var kid = KidOnSlide;

        play.Carry(kid, new(-3.4f, 0, kid.dragZ)).Wait(2.5f);

        Assert.False(kid.IsSitting());
        Assert.InRange(kid.Transform.Forward.Z, -1, -.5f);
    }

    [Fact]
    public void Invitations_skip_activities_without_a_kid()
    {
        var sitter = KidOnCouch;
        var slider = KidOnSlide;

        room.PickTimeout(PromptWithoutKid);
        play.Wait(.3f);

        Assert.True(slider.animator!.IsInState("Wave"));
        Assert.Equal(sitter.Marker!.Transform.Position.Y, sitter.Transform.Position.Y);
    }

    [Fact]
    public void A_toy_invites_the_player_if_no_kid_can()
    {
        var slider = KidOnSlide;
        Transform[] toys = [room.radio.Transform, room.playroomGuitar.Transform, room.balloonDraw.Transform];
        play.Carry(slider, new(-3, 0, slider.dragZ)).Wait(1);

        room.PickTimeout(PromptWithoutKid);
        play.Wait(.1f);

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
        var kid = KidOnSlide;
        var guitar = room.playroomGuitar;
        play.Carry(kid, new(1.5f, 0, kid.dragZ)).Wait(2.5f);
        var bounds = kid.Require<Collider>().Bounds;
        var target = kid.Transform.Position with { Y = float.Lerp(bounds.Min.Y, bounds.Max.Y, height) };

        TouchGuitar().MoveTo(target, seconds: .1f).Lift().Wait(.1f);
        Assert.True(kid.IsHoldingGuitar);
        Assert.True(guitar is { IsSnapped: true, IsPlaying: true });

        play.Wait(5);
        Assert.False(guitar.IsPlaying);
    }

    [Fact]
    public void A_kid_who_gets_the_guitar_on_the_couch_comes_forward_to_where_it_is_not_covered()
    {
        var kid = KidOnCouch;

        TouchGuitar().MoveTo(kid.GuitarPoint.Position, seconds: .3f).Wait(.6f).Lift().Wait(.1f);
        Assert.True(kid.IsHoldingGuitar);

        play.Wait(1.5f);
        Assert.Equal(new(kid.floorLevel, kid.dragZ), new Vector2(kid.Transform.Position.Y, kid.Transform.Position.Z));
    }

    [Fact]
    public void The_drawer_provides_sixteen_balloons_that_stay_on_the_screen()
    {
        const int MaxBalloons = 16;

        for (int tap = 0; tap < MaxBalloons + 2; tap++)
        {
            room.balloonDraw.OnPointerClick(new());
            play.Wait(2);
        }
        play.Wait(30);
        Assert.Equal(MaxBalloons, room.balloonDraw.BalloonCount);
        Assert.Equal(MaxBalloons, Scenes.FindAll<Balloon>().Count(balloon => balloon.balloonMesh.IsVisible));

        // Moves a balloon off the screen, as if the other balloons had pushed it there.
        var lostBalloon = Scenes.FindAll<Balloon>()[0];
        lostBalloon.Transform.Position = new(6.5f, 8, lostBalloon.Transform.Position.Z);
        play.Wait(1);
        Assert.True(lostBalloon.balloonMesh.IsVisible);
    }

    [Fact]
    public void No_place_stays_reserved_however_wildly_the_kids_are_dragged_about()
    {
        const int ActionCount = 300;
        const int ActionsBetweenChecks = 10;
        var kids = Scenes.FindAll<PlayroomKid>();
        var pegs = kids.SelectMany(kid => kid.snapPegs).Distinct().ToArray();
        var random = new Random(1);
        // Disables swipes, so that a drag that misses the flying child does not change the scene.
        SubSceneSession.Current!.DisablesSwipes = true;

        for (int action = 0; action < ActionCount; action++)
        {
            TapOrDragRandomly(kids[random.Next(kids.Count)]);
            play.Wait(random.NextSingle());
            if (action % ActionsBetweenChecks > 0) continue;
            play.Wait(2);
            AssertOnlyUsedPlacesAreReserved();
        }

        void TapOrDragRandomly(PlayroomKid kid)
        {
            if (random.Next(2) == 0) play.Tap(kid.Transform.Position.Add(y: .7f));
            else if (random.Next(4) == 0) play.Carry(kid, room.bottomStepsPoint.Position.Add(x: -.7f));
            else play.Carry(kid, pegs[random.Next(pegs.Length)].Transform.Position.Add(y: random.Next(2) * 1.2f));
        }

        void AssertOnlyUsedPlacesAreReserved()
        {
            var usedMarkers = room.EnvironmentCheckMarkers.Where(marker => marker.AttachedAnimal is not null);
            Assert.All(pegs, peg => Assert.Equal(kids.Find(kid => kid.Seat == peg), peg.AttachedItem));
            Assert.All(usedMarkers, marker => Assert.Equal(marker.SnapPeg, marker.AttachedAnimal!.Seat));
            Assert.Equal(room.playroomGuitar.IsSnapped ? 1 : 0, kids.Count(kid => kid.IsHoldingGuitar));
        }
    }

    PlayroomKid FindStandingKid() => room.KidsInScene.Find(static kid => kid.Seat is null)!;

    TestFinger TouchGuitar() => play.Touch(room.playroomGuitar.Transform.Position.Add(y: .3f));
}
