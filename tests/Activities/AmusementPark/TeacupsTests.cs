namespace Mobbi.AmusementPark.Tests;

public sealed class TeacupsTests
{
    static SpinningTeacupsSceneController Game => SpinningTeacupsSceneController.Instance;

    [Fact]
    public void The_cups_can_be_played_with_after_the_player_leaves_and_returns_while_they_are_replaced()
    {
        AmusementParkSet.Register();
        var play = PlaySession.Open(PlaySet.GetEntryScene("AmusementPark/Teacups"));
        play.WaitUntil(static () => Game is { IsActivePlace: true, IsSettingUpOnboardLevel: false });
        foreach (var cup in Game.teacups) Game.AddCorrectTottle(cup.GetTottle()!);
        play.WaitUntil(static () => Game.CurrentRound == 1);

        Game.HandleTransitionAway();
        Game.HandleTransitionIn();
        Game.HandleTransitionInComplete();

        play.WaitUntil(static () => !Game.IsCelebrating, atMost: 5);
        Assert.True(Game.ride.largeGear.IsTouchable);
    }

    [Fact]
    public void Each_cup_can_be_rotated_to_the_front()
    {
        AmusementParkSet.Register();
        var play = PlaySession.Open(PlaySet.GetEntryScene("AmusementPark/Teacups")).Wait(3);
        var ride = Game.ride;
        foreach (var cup in ride.seats)
        {
            ride.RotateToCup(cup);
            play.Wait(3);
            Assert.Same(cup, ride.NearestCupToCamera());
        }
    }

    [Fact]
    public void A_long_press_spins_the_front_cup_and_brings_any_other_cup_to_the_front()
    {
        AmusementParkSet.Register();
        var play = PlaySession.Open(PlaySet.GetEntryScene("AmusementPark/Teacups"));
        play.WaitUntil(static () => Game is { IsActivePlace: true, IsSettingUpOnboardLevel: false });
        var ride = Game.ride;
        var front = Game.ride.ActiveCup;

        Press(front);
        Assert.Same(front, ride.ActiveCup);
        var other = ride.seats.Find(cup => cup != front)!;
        Press(other);
        Assert.Same(other, ride.ActiveCup);

        void Press(SpinningTeacup cup)
        {
            int pointerId = play.Press(PixelOf(cup.Transform.Position.Add(y: .3f)));
            play.Wait(.6f).Release(pointerId);
        }
    }

    [Fact]
    public void Tapping_a_rider_selects_the_cup()
    {
        AmusementParkSet.Register();
        var play = PlaySession.Open(PlaySet.GetEntryScene("AmusementPark/Teacups"));
        play.WaitUntil(static () => Game is { IsActivePlace: true, IsSettingUpOnboardLevel: false });
        var sideCup = Game.teacups.Find(static cup => cup != Game.ride.ActiveCup)!;
        play.Tap(PixelOf(sideCup.GetTottle()!.HeadTransform.Position.Add(y: .2f)));
        Assert.Same(sideCup, Game.ride.ActiveCup);
    }

    [Fact]
    public void Faster_spinning_makes_the_rider_laugh_and_then_panic()
    {
        AmusementParkSet.Register();
        var play = PlaySession.Open(PlaySet.GetEntryScene("AmusementPark/Teacups"));
        play.WaitUntil(static () => Game is { IsActivePlace: true, IsSettingUpOnboardLevel: false });
        var cup = Game.ride.NearestCupToCamera()!;
        play.WaitUntil(() => cup.GetTottle()!.IsIdle);
        List<Type> states = [];
        for (int tap = 0; tap < 2; tap++)
        {
            play.Tap(PixelOf(cup.Transform.Position.Add(y: .3f))).Wait(.2f);
            states.Add(cup.GetTottle()!.CurrentState!.GetType());
        }
        Assert.Equal([typeof(TeacupsSittingLaughingState), typeof(TeacupSittingFreakingState)], states);
    }

    [Fact]
    public void A_balloon_dragged_past_a_cup_of_another_colour_reaches_the_matching_cup()
    {
        AmusementParkSet.Register();
        var play = PlaySession.Open(PlaySet.GetEntryScene("AmusementPark/Teacups"));
        play.WaitUntil(static () => Game is { IsActivePlace: true, IsSettingUpOnboardLevel: false }).Wait(2);
        var front = Game.ride.ActiveCup!;
        var balloon = Game.balloonSpawners.Select(static stand => stand.balloonPoint.Attached).OfType<BaseProp>()
            .First(prop => !front.IsOfColour(prop.Require<Balloon>()));
        var owner = Game.teacups.Find(cup => cup.IsOfColour(balloon.Require<Balloon>()))!.GetTottle()!;
        Vector2 grip = PixelOf(balloon.Transform.Position.Add(y: .9f));
        Vector2 gripOffset = grip - PixelOf(balloon.Transform.Position);

        int pointerId = play.Press(grip);
        foreach (var rider in (TeacupTottle[])[front.GetTottle()!, owner])
            play.Move(pointerId, PixelOf(rider.balloonHoldPoints[0].Transform.Position) + gripOffset, seconds: .8f);
        play.Release(pointerId).Wait(.2f);

        Assert.Same(owner.balloonHoldPoints[0], balloon.AttachPoint);
    }

    static Vector2 PixelOf(Vector3 position) => Camera.Main!.ToScreen(position).AsVector2();
}
