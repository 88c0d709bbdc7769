namespace Mobbi.PlayHouse.Tests;

public sealed class PlayroomTests : PlayroomFixture
{
    [Fact]
    public void An_undisturbed_bounce_lands_nine_times()
    {
        var kid = KidOnCouch;

        play.Tap(kid.Name).WaitUntil(() => !kid.Bouncing.IsBouncing);

        Assert.Equal(9, kid.Bouncing.JumpCount);
        Assert.Equal(kid.Marker!.Transform.Position.Y, kid.Transform.Position.Y);
    }

    [Fact]
    public void Quick_taps_do_not_hold_a_kid_back_at_the_top_of_the_slide()
    {
        play.TapQuickly(KidOnSlide.Transform.Position.Add(y: .5f), taps: 7);

        Assert.Equal(room.slideEndSnapPeg, KidOnSlide.Seat);
    }

    [Fact]
    public void A_kid_tapped_with_a_sliding_finger_goes_down_the_slide()
    {
        play.TapWithSlidingFinger(KidOnSlide.Transform.Position.Add(y: .7f)).Wait(1.5f);

        Assert.Equal(room.slideEndSnapPeg, KidOnSlide.Seat);
    }

    [Fact]
    public void The_arrow_does_not_cover_the_bouncing_teddy_bear_on_a_narrow_screen()
    {
        Screen.Resize(1024, 768);
        play.Tap("Teddy").Wait(.2f);

        play.Touch(play.Find("Teddy").Transform.Position.Add(y: .5f));

        Assert.Equal("Teddy", Pointers.Fingers.Single().Pressed?.Name);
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

    [Fact]
    public void Kids_cheer_while_they_dance_to_the_radio()
    {
        play.Tap("Radio").Wait(1);
        double danceStart = Sound.Now;

        play.Wait(5);

        Assert.True(Sound.HasStartedSince(room.aSource.Transform, danceStart));
    }

    [Fact]
    public void The_drawer_provides_sixteen_balloons_that_stay_on_the_screen()
    {
        const int MaxBalloons = 16;
        for (int tap = 0; tap < MaxBalloons + 2; tap++) TakeBalloon();
        play.Wait(30);

        Assert.Equal(MaxBalloons, room.balloonDrawer.BalloonCount);
        Assert.Equal(MaxBalloons, Scenes.FindAll<Balloon>().Count(balloon => balloon.balloonMesh.IsVisible));
    }

    [Fact]
    public void A_balloon_that_was_pushed_off_the_screen_comes_back()
    {
        TakeBalloon();
        var balloon = Scenes.FindAll<Balloon>()[0];

        balloon.Transform.Position = new(6.5f, 8, balloon.Transform.Position.Z);
        play.Wait(1);

        Assert.True(balloon.balloonMesh.IsVisible);
    }

    [Fact]
    public void A_dragged_balloon_stays_with_its_finger_when_a_second_one_taps_it()
    {
        var target = Screen.Size / 2;
        TakeBalloon();
        var balloon = Scenes.FindAll<Balloon>()[0].Transform;
        var finger = play.Touch(balloon.Position).MoveTo(target.Add(x: 100)).Wait(.5f);

        play.Tap(balloon.Position);
        finger.MoveTo(target).Wait(.5f);

        Assert.InRange(Vector2.Distance(target, TestHouse.PixelOf(balloon.Position)), 0, Pointers.FingertipPixels);
    }

    void TakeBalloon()
    {
        room.balloonDrawer.OnPointerClick(new());
        play.Wait(2);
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
        SubSceneSession.Current!.AreSwipesDisabled = true;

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
}
