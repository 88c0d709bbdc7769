namespace Mobbi.AmusementPark.Tests;

public sealed class TeacupsTests
{
    static SpinningTeacupsSceneController Game => SpinningTeacupsSceneController.Instance;

    [Fact]
    public void Whoever_comes_back_while_new_cups_are_laid_out_can_play_with_them()
    {
        AmusementParkSet.Register();
        var play = Play.Open(PlaySet.WayTo("AmusementPark/Teacups"));
        play.RunUntil(static () => Game is { IsHere: true, IsSettingUpOnboardLevel: false });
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
        var play = Play.Open(PlaySet.WayTo("AmusementPark/Teacups")).Run(3);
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
        var play = Play.Open(PlaySet.WayTo("AmusementPark/Teacups"));
        play.RunUntil(static () => Game is { IsHere: true, IsSettingUpOnboardLevel: false });
        var (ride, front) = (Game.ride, Game.ride.ActiveCup);

        Press(front);
        Assert.Same(front, ride.ActiveCup);
        var other = ride.seats.Find(cup => cup != front)!;
        Press(other);
        Assert.Same(other, ride.ActiveCup);

        void Press(SpinningTeacup cup)
        {
            int finger = play.Press(Camera.Main!.ToScreen(cup.Transform.Position.Add(y: .3f)).AsVector2());
            play.Run(.6f).Release(finger);
        }
    }

    [Fact]
    public void Whoever_is_spun_faster_and_faster_laughs_and_then_takes_fright()
    {
        AmusementParkSet.Register();
        var play = Play.Open(PlaySet.WayTo("AmusementPark/Teacups"));
        play.RunUntil(static () => Game is { IsHere: true, IsSettingUpOnboardLevel: false });
        var cup = Game.ride.NearestCupToCamera()!;
        play.RunUntil(() => cup.GetTottle()!.IsIdle);
        List<Type> states = [];
        for (int tap = 0; tap < 2; tap++)
        {
            play.Tap(Camera.Main!.ToScreen(cup.Transform.Position.Add(y: .3f)).AsVector2()).Run(.2f);
            states.Add(cup.GetTottle()!.CurrentState!.GetType());
        }
        Assert.Equal([typeof(TeacupsSittingLaughingState), typeof(TeacupSittingFreakingState)], states);
    }
}
