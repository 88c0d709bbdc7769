namespace Mobbi.AmusementPark.Tests;

public sealed class TeacupsTests
{
    static SpinningTeacupsSceneController Game => SpinningTeacupsSceneController.Instance;

    [Fact]
    public void Whoever_comes_back_while_new_cups_are_laid_out_can_play_with_them()
    {
        AmusementParkSet.Register();
        var play = PlaySession.Open(PlaySet.EntrySceneFor("AmusementPark/Teacups"));
        play.RunUntil(static () => Game is { IsActivePlace: true, IsSettingUpOnboardLevel: false });
        foreach (var cup in Game.teacups) Game.AddCorrectTottle(cup.GetTottle()!);
        play.RunUntil(static () => Game.CurrentRound == 1);

        Game.HandleTransitionAway();
        Game.HandleTransitionIn();
        Game.HandleTransitionInComplete();

        play.RunUntil(static () => !Game.IsCelebrating, 5);
        Assert.True(Game.ride.largeGear.IsTouchable);
    }

    [Fact]
    public void A_cup_that_is_tapped_at_the_side_comes_to_the_front()
    {
        AmusementParkSet.Register();
        var play = PlaySession.Open(PlaySet.EntrySceneFor("AmusementPark/Teacups")).Run(3);
        var ride = Game.ride;
        foreach (var cup in ride.seats)
        {
            ride.RotateToCup(cup);
            play.Run(3);
            Assert.Same(cup, ride.NearestCupToCamera());
        }
    }

    [Fact]
    public void A_cup_that_is_pressed_slowly_spins_in_front_and_comes_there_from_the_side()
    {
        AmusementParkSet.Register();
        var play = PlaySession.Open(PlaySet.EntrySceneFor("AmusementPark/Teacups"));
        play.RunUntil(static () => Game is { IsActivePlace: true, IsSettingUpOnboardLevel: false });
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
            play.Run(.6f).Release(pointerId);
        }
    }

    [Fact]
    public void Whoever_reaches_for_a_rider_gets_the_cup()
    {
        AmusementParkSet.Register();
        var play = PlaySession.Open(PlaySet.EntrySceneFor("AmusementPark/Teacups"));
        play.RunUntil(static () => Game is { IsActivePlace: true, IsSettingUpOnboardLevel: false });
        var aside = Game.teacups.Find(static cup => cup != Game.ride.ActiveCup)!;
        play.Tap(PixelOf(aside.GetTottle()!.HeadTransform.Position.Add(y: .2f)));
        Assert.Same(aside, Game.ride.ActiveCup);
    }

    [Fact]
    public void Whoever_is_spun_faster_and_faster_laughs_and_then_takes_fright()
    {
        AmusementParkSet.Register();
        var play = PlaySession.Open(PlaySet.EntrySceneFor("AmusementPark/Teacups"));
        play.RunUntil(static () => Game is { IsActivePlace: true, IsSettingUpOnboardLevel: false });
        var cup = Game.ride.NearestCupToCamera()!;
        play.RunUntil(() => cup.GetTottle()!.IsIdle);
        List<Type> states = [];
        for (int tap = 0; tap < 2; tap++)
        {
            play.Tap(PixelOf(cup.Transform.Position.Add(y: .3f))).Run(.2f);
            states.Add(cup.GetTottle()!.CurrentState!.GetType());
        }
        Assert.Equal([typeof(TeacupsSittingLaughingState), typeof(TeacupSittingFreakingState)], states);
    }

    [Fact]
    public void A_balloon_that_is_carried_past_a_cup_of_another_colour_reaches_its_own()
    {
        AmusementParkSet.Register();
        var play = PlaySession.Open(PlaySet.EntrySceneFor("AmusementPark/Teacups"));
        play.RunUntil(static () => Game is { IsActivePlace: true, IsSettingUpOnboardLevel: false }).Run(2);
        var front = Game.ride.ActiveCup!;
        var balloon = Game.balloonSpawners.Select(static stand => stand.balloonPoint.Attached).OfType<BaseProp>()
            .First(prop => !front.IsOfColour(prop.Require<Balloon>()));
        var owner = Game.teacups.Find(cup => cup.IsOfColour(balloon.Require<Balloon>()))!.GetTottle()!;
        Vector2 grip = PixelOf(balloon.Transform.Position.Add(y: .9f));
        Vector2 held = grip - PixelOf(balloon.Transform.Position);

        int pointerId = play.Press(grip);
        foreach (var rider in (TeacupTottle[])[front.GetTottle()!, owner])
            play.Move(pointerId, PixelOf(rider.balloonHoldPoints[0].Transform.Position) + held, .8f);
        play.Release(pointerId).Run(.2f);

        Assert.Same(owner.balloonHoldPoints[0], balloon.AttachPoint);
    }

    static Vector2 PixelOf(Vector3 position) => Camera.Main!.ToScreen(position).AsVector2();
}
