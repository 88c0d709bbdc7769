namespace Mobbi.RescueAdventure.Tests;

public sealed class RobberTests
{
    readonly PlaySession play;
    readonly Robber robber;
    readonly ChasingOfficer officer;
    readonly Jail jail;
    readonly Barrier barrier;

    public RobberTests()
    {
        RescueAdventureSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("RescueAdventure/Robber"));
        play.WaitUntil(static () => Scenes.FindFirst<Robber>() is { IsInJail: true }, timeout: 15);
        robber = Scenes.FindFirst<Robber>()!;
        officer = Scenes.FindFirst<ChasingOfficer>()!;
        jail = Scenes.FindFirst<Jail>()!;
        barrier = Scenes.FindFirst<Barrier>()!;
    }

    [Fact]
    public void A_tapped_prisoner_shakes_the_door_at_once_and_again_later()
    {
        play.Wait(1.5f).Tap("Robber");

        play.WaitUntil(IsDoorShaken, timeout: 1).WaitUntil(() => !IsDoorShaken(), timeout: 3);
        play.WaitUntil(IsDoorShaken, timeout: 8).WaitUntil(() => !IsDoorShaken(), timeout: 3);

        bool IsDoorShaken() => Angle.Between(jail.doorTransform.LocalRotation, Quaternion.Identity) > 5;
    }

    [Fact]
    public void An_officer_tapped_while_she_eats_praises_her_doughnut()
    {
        play.WaitUntil(() => officer.donut.IsPresent && officer.IsIdle(), timeout: 20).Tap("PoliceOfficer").Wait(1.2f);
        Assert.False(officer.IsIdle());
        double start = Sound.Now;

        play.Tap("PoliceOfficer").Wait(.1f);

        Assert.True(Sound.HasStartedSince(officer.Transform, start));
    }

    [Fact]
    public void An_imprisoned_officer_is_mocked_once_and_comes_out_for_a_chase()
    {
        FreeRobber();
        LockUp(officer);

        play.WaitUntil(() => robber.IsTeasing);
        play.WaitUntil(() => !robber.IsTeasing, timeout: 10);
        play.WaitUntil(() => robber.donut.IsPresent, timeout: 10);
        Assert.False(robber.IsInChase);

        play.Tap("Door").WaitUntil(() => officer.IsInChase && robber.IsInChase, timeout: 5);
        Assert.False(robber.donut.IsPresent);
    }

    [Fact]
    public void A_robber_dragged_out_of_the_cell_waits_until_he_is_back_and_the_door_opens()
    {
        robber.LeaveSeat();
        robber.Transform.Position = robber.midPoint.Position.Add(x: 2.5f);
        robber.ResumeBothRunners();
        play.Wait(5);
        Assert.True(robber.IsInJail);
        Assert.False(robber.IsInChase);

        play.Drag("Robber", jail.jailPeg.Transform.Position.Add(y: .9f), holdSeconds: .3f).Wait(1);
        Assert.IsType<JailSnapPeg>(robber.SnapPeg);

        play.Tap("Door").WaitUntil(() => robber.IsInChase, timeout: 5);
    }

    [Theory]
    [InlineData(-1.55f, 1.5f)]
    [InlineData(-.45f, 2)]
    public void A_robber_dropped_at_the_edge_or_in_the_upper_half_of_the_cell_lands_in_it(float x, float y)
    {
        FreeRobber();

        var finger = play.Touch(robber.Transform.Position.Add(y: .7f));
        finger.MoveTo(robber.midPoint.Position.Add(x, y)).Wait(.4f).Lift();

        Assert.IsType<JailSnapPeg>(robber.SnapPeg);
    }

    [Fact]
    public void A_prisoner_is_dragged_along_the_ground_from_the_cell_to_the_toilet()
    {
        var toilet = Scenes.FindAll<BaseSnapPeg>().Find(static peg => peg is not JailSnapPeg)!;

        play.Drag("Robber", toilet.Transform.Position.Add(y: .2f), holdSeconds: .3f);

        Assert.Equal(toilet, robber.SnapPeg);
    }

    [Fact]
    public void An_officer_dragged_out_of_the_cell_is_free_once_the_robber_is_in_it()
    {
        FreeRobber();
        LockUp(officer);
        officer.LeaveSeat();
        officer.Transform.Position = officer.midPoint.Position.Add(x: 1.5f);

        LockUp(robber);

        play.WaitUntil(() => officer.donut.IsPresent, timeout: 15);

        play.Tap("Door").WaitUntil(() => officer.IsInChase && robber.IsInChase, timeout: 5);
    }

    [Fact]
    public void The_opening_cell_door_does_not_hit_the_officer()
    {
        play.WaitUntil(() => officer.donut.IsPresent, timeout: 15).Tap("Door");

        for (float seconds = 0; seconds < 1; seconds += Time.Delta)
        {
            play.Wait(Time.Delta);
            var door = jail.doorTransform;
            var fromHinge = officer.Transform.Position - door.Position;
            bool isInDoor = fromHinge.Length() < 2 && MathF.Abs(Vector3.Dot(fromHinge, door.Forward)) < .2f;
            Assert.False(isInDoor, $"The door hits the officer after {seconds:0.0} s");
        }
    }

    [Fact]
    public void A_doughnut_that_is_thrown_away_twice_still_disappears()
    {
        play.WaitUntil(() => officer.donut.IsPresent, timeout: 15).Wait(1);
        officer.donut.ThrowAway();
        play.Wait(.2f);
        officer.donut.ThrowAway();

        play.Wait(1);
        Assert.False(officer.donut.donutGO.IsActive);
    }

    [Fact]
    public void The_dog_comes_all_the_way_in_even_if_its_nose_is_tapped()
    {
        var dog = Scenes.FindFirst<PoliceDog>()!;
        play.Tap("Door").Wait(4);
        LockUp(robber);
        play.WaitUntil(() => dog.Transform.Position.X > -5.25f);

        var nose = dog.Transform.Position.Add(x: .6f, y: .35f);
        play.Tap(nose).Wait(3);

        Assert.True(Camera.Main!.IsInView(dog.Transform.Position));
    }

    [Fact]
    public void The_rattling_door_is_not_mistaken_for_the_dogs_answer_to_a_tap()
    {
        double start = Sound.Now;

        jail.RattleDoor(magnitude: 1);

        Assert.True(Sound.HasStartedSince(jail.Transform, start));
        Assert.False(Sound.HasStartedSince(Scenes.FindFirst<PoliceDog>()!.Transform, start));
    }

    [Fact]
    public void The_chase_music_continues_if_the_chase_resumes_at_once()
    {
        var music = Scenes.FindFirst<ComedyMusicController>()!;
        music.Play();
        play.Wait(2);
        float position = music.aSource.Position;

        music.Pause();
        play.Wait(.2f);
        music.Play();

        play.Wait(.1f);
        Assert.True(music.aSource.Position > position);
    }

    [Fact]
    public void The_car_throws_both_runners_to_different_places_and_comes_back()
    {
        var car = Scenes.FindFirst<PoliceCar>()!;
        play.Tap("Door").WaitUntil(() => officer.IsInChase && robber.IsInChase);

        play.Tap("Police car").WaitUntil(PushRunnersIntoCar);

        play.Wait(1.2f);
        Assert.True(Vector3.Distance(robber.Transform.Position, officer.Transform.Position) > 1);

        play.WaitUntil(() => car.IsParked, timeout: 20).WaitUntil(() => officer.IsInChase && robber.IsInChase);
        Assert.Equal(car.wayPoints[0].Position, car.Transform.Position);

        // Moves both runners in front of the car. Returns whether it has hit both.
        bool PushRunnersIntoCar()
        {
            MoveInFrontOfCar(robber);
            MoveInFrontOfCar(officer);
            return robber.IsBumped && officer.IsBumped;
        }

        // Moves a running figure in front of the car. Runners avoid the car, so it would not hit them otherwise.
        void MoveInFrontOfCar(YardRunner runner)
        {
            if (!runner.IsBumped) runner.Transform.Position = car.Transform.Position.Add(x: -.5f, z: .3f);
        }
    }

    [Fact]
    public void A_robber_hit_by_the_car_lands_before_he_mocks_an_imprisoned_officer()
    {
        FreeRobber();
        robber.FlyAway(robber.midPoint.Position.Add(x: -2));
        play.Wait(.4f);

        LockUp(officer);

        play.WaitUntil(() => robber.IsTeasing, timeout: 5);
        Assert.Equal(robber.floorLevel, robber.Transform.Position.Y, .01f);
    }

    [Fact]
    public void A_barrier_that_is_slowly_pushed_far_opens()
    {
        PushBarrierSlowly(degrees: 60);

        AssertBarrierIsOpen();
    }

    [Fact]
    public void A_barrier_that_is_flicked_opens()
    {
        var boom = TouchBoom();

        boom.MoveTo(GetPointOnBoom(30), seconds: .12f).Lift().Wait(1.5f);

        AssertBarrierIsOpen();
    }

    [Theory]
    [InlineData(30)]
    [InlineData(170)]
    public void A_barrier_that_is_slowly_pushed_a_little_or_too_far_falls_shut(float degrees)
    {
        PushBarrierSlowly(degrees);

        Assert.False(barrier.IsOpen);
        Assert.Equal(0, barrier.barrierTransform.LocalEulerAngles.Z, 1f);
    }

    void AssertBarrierIsOpen()
    {
        Assert.True(barrier.IsOpen);
        Assert.Equal(85, barrier.barrierTransform.LocalEulerAngles.Z, 1f);
    }

    /// <summary>Slowly lifts the boom of the closed barrier, releases it, and waits until it has come to rest.</summary>
    /// <param name="degrees">Opening angle at which the boom is released.</param>
    void PushBarrierSlowly(float degrees)
    {
        const float RestSeconds = .3f;
        TouchBoom().MoveTo(GetPointOnBoom(degrees), seconds: 1).Wait(RestSeconds).Lift().Wait(1.5f);
    }

    TestFinger TouchBoom() => play.Touch(GetPointOnBoom(0));

    /// <summary>Returns the world position at which to touch the boom of the barrier.</summary>
    /// <param name="degrees">Opening angle of the barrier.</param>
    Vector3 GetPointOnBoom(float degrees)
    {
        const float DistanceFromPivot = 1.2f;
        return barrier.barrierTransform.Position + new Vector3(Angle.Direction(degrees), 0) * DistanceFromPivot;
    }

    /// <summary>Opens the cell door, and waits until the officer is chasing the robber and the door is closed again.</summary>
    void FreeRobber() => play.Tap("Door").WaitUntil(() => officer.IsInChase && !jail.IsDoorOpen);

    void LockUp(YardRunner runner)
    {
        runner.SitOn(jail.jailPeg);
        runner.HandleJailed();
    }
}
