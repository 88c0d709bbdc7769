namespace Mobbi.RescueAdventure.Tests;

public sealed class RobberTests
{
    readonly PlaySession play;
    readonly Robber robber;
    readonly ChasingOfficer officer;
    readonly Jail jail;

    public RobberTests()
    {
        RescueAdventureSet.Register();
        play = PlaySession.Open(PlaySet.EntrySceneFor("RescueAdventure/Robber"));
        play.RunUntil(static () => Scenes.FindFirst<Robber>() is { IsInJail: true }, 15);
        (robber, officer, jail) = (Scenes.FindFirst<Robber>()!, Scenes.FindFirst<ChasingOfficer>()!, Scenes.FindFirst<Jail>()!);
    }

    [Fact]
    public void A_tap_on_whoever_sits_in_the_cell_lets_him_shake_the_door_at_once_and_go_on_with_it()
    {
        play.Run(1.5f).Tap("Robber");
        for (int shake = 0; shake < 2; shake++) play.RunUntil(IsShaken, shake == 0 ? 1 : 8).RunUntil(() => !IsShaken(), 3);

        bool IsShaken() => Angle.Between(jail.doorTransform.LocalRotation, Quaternion.Identity) > 5;
    }

    [Fact]
    public void An_officer_behind_bars_is_mocked_once_and_comes_out_to_a_chase()
    {
        play.Tap("Door").RunUntil(() => officer.IsInChase && !jail.IsDoorOpen);
        officer.SitOn(jail.jailPeg);
        officer.Jailed();

        play.RunUntil(() => robber.IsTeasing).RunUntil(() => !robber.IsTeasing, 10).RunUntil(() => robber.donut.IsPresent, 10);
        Assert.False(robber.IsInChase);

        play.Tap("Door").RunUntil(() => officer.IsInChase && robber.IsInChase, 5);
        Assert.False(robber.donut.IsPresent);
    }

    [Fact]
    public void Whoever_was_carried_out_of_the_cell_stays_until_he_is_back_and_the_door_opens()
    {
        robber.LeaveSeat();
        robber.Transform.Position = robber.midPoint.Position.Add(x: 2.5f);
        robber.ContinueChase();
        play.Run(5);
        Assert.True(robber is { IsInJail: true, IsInChase: false });

        play.Drag("Robber", jail.jailPeg.Transform.Position.Add(y: .9f), holdFor: .3f).Run(1);
        Assert.IsType<JailSnapPeg>(robber.SnapPeg);

        play.Tap("Door").RunUntil(() => robber.IsInChase, 5);
    }

    [Fact]
    public void An_officer_who_was_carried_out_of_the_cell_is_free_once_the_robber_has_it()
    {
        play.Tap("Door").RunUntil(() => officer.IsInChase && !jail.IsDoorOpen);
        officer.SitOn(jail.jailPeg);
        officer.Jailed();
        officer.LeaveSeat();
        officer.Transform.Position = officer.midPoint.Position.Add(x: 1.5f);
        robber.SitOn(jail.jailPeg);
        robber.Jailed();
        play.RunUntil(() => officer.donut.IsPresent, 15);

        play.Tap("Door").RunUntil(() => officer.IsInChase && robber.IsInChase, 5);
    }

    [Fact]
    public void A_doughnut_on_its_way_up_gets_there_although_its_owner_has_more_to_do()
    {
        play.RunUntil(() => officer.donut.IsPresent, 15).Run(1);
        officer.donut.ThrowAway();
        play.Run(.2f);
        officer.donut.ThrowAway();

        play.Run(1);
        Assert.False(officer.donut.donutGO.IsActive);
    }

    [Fact]
    public void The_dog_comes_all_the_way_in_although_a_finger_meets_its_nose()
    {
        var dog = Scenes.FindFirst<PoliceDog>()!;
        play.Tap("Door").Run(4);
        robber.SitOn(jail.jailPeg);
        robber.Jailed();
        play.RunUntil(() => dog.Transform.Position.X > -5.25f);
        play.Tap(Camera.Main!.ToScreen(dog.Transform.Position.Add(x: .6f, y: .35f)).AsVector2()).Run(3);
        Assert.True(Camera.Main.IsInView(dog.Transform.Position));
    }

    [Fact]
    public void The_tune_of_a_chase_that_goes_on_at_once_goes_on_too()
    {
        var music = Scenes.FindFirst<ComedyMusicController>()!;
        music.Play();
        play.Run(2);
        float reached = music.aSource.Position;

        music.Pause();
        play.Run(.2f);
        music.Play();

        play.Run(.1f);
        Assert.True(music.aSource.Position > reached);
    }

    [Fact]
    public void The_car_throws_both_to_places_of_their_own_and_comes_back()
    {
        var car = Scenes.FindFirst<PoliceCar>()!;
        play.Tap("Door").RunUntil(() => officer.IsInChase && robber.IsInChase);
        play.Tap("Police car").RunUntil(() =>
        {
            // They do their best to get out of its way.
            foreach (YardRunner runner in new YardRunner[] { robber, officer })
                if (!runner.IsBumped) runner.Transform.Position = car.Transform.Position.Add(x: -.5f, z: .3f);
            return robber.IsBumped && officer.IsBumped;
        });
        play.Run(1.2f);
        Assert.True(Vector3.Distance(robber.Transform.Position, officer.Transform.Position) > 1);

        play.RunUntil(() => car.IsParked, 20).RunUntil(() => officer.IsInChase && robber.IsInChase);
        Assert.Equal(car.wayPoints[0].Position, car.Transform.Position);
    }

    [Fact]
    public void A_robber_whom_the_car_has_hit_lands_before_he_mocks_an_officer_behind_bars()
    {
        play.Tap("Door").RunUntil(() => officer.IsInChase && !jail.IsDoorOpen);
        robber.BumpCharacter(robber.midPoint.Position.Add(x: -2));
        play.Run(.4f);
        officer.SitOn(jail.jailPeg);
        officer.Jailed();

        play.RunUntil(() => robber.IsTeasing, 5);
        Assert.Equal(robber.floorLevel, robber.Transform.Position.Y, .01f);
    }

    [Theory]
    [InlineData(30, 1, false)]
    [InlineData(60, 1, true)]
    [InlineData(30, .12f, true)]
    [InlineData(170, 1, false)]
    public void A_boom_goes_where_it_was_pushed_unless_that_was_too_little_or_too_far(float degrees, float seconds, bool isOpen)
    {
        var barrier = Scenes.FindFirst<Barrier>()!;
        var foot = barrier.barrierTransform.Position;
        Vector2 At(float angle) => Camera.Main!.ToScreen(foot + new Vector3(Angle.Direction(angle), 0) * 1.2f).AsVector2();
        int pointerId = play.Press(At(0));
        play.Move(pointerId, At(degrees), seconds);
        if (seconds > .5f) play.Run(.3f);
        play.Release(pointerId).Run(1.5f);

        Assert.Equal(isOpen, barrier.IsOpen);
        Assert.Equal(isOpen ? 85 : 0, barrier.barrierTransform.LocalAngles.Z, 1f);
    }
}
