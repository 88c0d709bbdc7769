namespace Mobbi.RacingCars.Tests;

public sealed class PodiumTests
{
    readonly PlaySession play = RaceOnTestScenes.Open("Podium");
    readonly SceneController_TRPY party = SceneController_TRPY.Instance;

    static List<Balloon_TRPY> Balloons => Scenes.FindAll<Balloon_TRPY>();

    [Fact]
    public void Only_the_first_time_of_a_car_on_the_podium_brings_the_next_car()
    {
        play.WaitUntil(() => party.cars[0].carProp.IsAttached);
        foreach (int place in new[] { 0, 1, 2 }) PutCarOnPodium(car: 0, place);
        Assert.Same(party.cars[1], party.CurrentCar);

        PutCarOnPodium(car: 1, place: 0);
        Assert.Same(party.cars[2], party.CurrentCar);
    }

    [Fact]
    public void A_car_whose_place_on_the_podium_was_taken_meanwhile_moves_to_a_free_one()
    {
        play.WaitUntil(() => party.cars[0].carProp.IsAttached);
        PutCarOnPodium(car: 0, place: 0);

        var finger = play.Touch("Car 1").MoveTo(Screen.Size * new Vector2(.3f, .8f));
        play.Drag("Car 2", onto: "Place 1");
        finger.Lift().Wait(1);

        Assert.Same(party.podiumPoints[0], party.cars[1].carProp.AttachPoint);
        Assert.Contains(party.cars[0].carProp.AttachPoint, party.podiumPoints);
    }

    [Fact]
    public void The_trophy_is_won_by_the_car_on_which_it_is_dropped()
    {
        play.Wait(5).Drag("Trophy", onto: "Car 1").Wait(.5f);

        Assert.Same(party.trophyPoints[0], party.trophy.AttachPoint);
    }

    [Fact]
    public void The_trophy_is_dragged_in_front_of_the_cars_and_not_through_them()
    {
        var finger = play.Wait(5).Touch("Trophy");
        foreach (string objectName in new[] { "Car 1", "Photo camera" })
        {
            finger.MoveTo(objectName).Wait(.5f);
            Assert.Equal("Trophy", Pointers.Fingers[0].ObjectUnderPointer?.Name);
        }
    }

    [Fact]
    public void A_car_that_wins_the_trophy_twice_in_a_row_stands_as_straight_as_before()
    {
        play.Wait(5);
        var chassis = party.cars[0].carComponentBuilder.Transform;
        var initialRotation = chassis.LocalRotation;

        for (int i = 0; i < 2; i++)
        {
            party.trophy.Detach();
            party.trophy.AttachToPoint(party.trophyPoints[0]);
            play.Wait(.05f);
        }
        play.Wait(2);

        Assert.Equal(0, Angle.Between(initialRotation, chassis.LocalRotation), 1e-2f);
    }

    [Fact]
    public void A_figure_behind_the_radio_can_be_tapped_on_its_face()
    {
        play.Wait(5);
        var radioPosition = play.Find("Radio").Transform.Position;
        var head = party.brickHeads.MinBy(head => Vector3.Distance(head.Transform.Position, radioPosition))!;

        play.Touch(head.Transform.Position.Add(y: .6f));

        Assert.Equal(head.Name, Pointers.Fingers[0].ObjectUnderPointer?.Name);
    }

    [Fact]
    public void Figures_dance_until_the_radio_is_off_and_can_then_be_touched_again()
    {
        play.WaitUntil(() => party.brickHeads.All(static head => head is { IsWalking: false, IsDancing: false }));
        play.Tap("Radio").Wait(1);
        Assert.True(Sound.IsPlaying(Audio_RacingCars.SFX.rcrs_boombox_disco));

        play.Wait(39);
        Assert.All(party.brickHeads, static head => Assert.True(head is { IsDancing: true, IsWalking: false }));

        play.Tap("Radio").Wait(.5f);
        Assert.All(party.brickHeads, static head =>
        {
            Assert.True(head is { IsDancing: false, IsTouchable: true });
            Assert.Equal(head.walkTarget, head.Transform.Position);
            Assert.NotSame(HeadPrefab.Jumping, head.faceExpression.Decal);
        });
    }

    [Fact]
    public void Figures_never_walk_into_the_podium_or_off_the_screen()
    {
        const float Duration = 60;
        const float Interval = .2f;
        var podium = play.Wait(10).Find("Podium").Require<BoxCollider>().Bounds;
        for (float seconds = 0; seconds < Duration; seconds += Interval)
        {
            play.Wait(Interval);
            Assert.All(party.brickHeads, head =>
            {
                Assert.True(podium.DistanceTo(head.Transform.Position with { Y = .1f }) > .3f);
                Assert.True(Camera.Main!.IsInView(head.Transform.Position, margin: .3f));
            });
        }
    }

    [Fact]
    public void A_figure_dropped_on_a_car_rides_on_it()
    {
        play.WaitUntil(() => party.brickHeads.All(static head => !head.IsWalking));
        var head = party.brickHeads[0];
        var bonnet = party.cars[0].carComponentBuilder.Body.attachPoint;
        play.Drag(head.Object.Name, to: bonnet.Transform.Position).Wait(1);
        Assert.Same(bonnet, head.AttachPoint);

        // All figures jump for joy, which must not change their size.
        float[] initialScales = [.. party.brickHeads.Select(static figure => figure.Transform.Scale.X)];
        PutCarOnPodium(car: 0, place: 0);
        Assert.All(party.brickHeads, (figure, i) => Assert.Equal(initialScales[i], figure.Transform.Scale.X, .01f));
    }

    [Theory, InlineData("Radio"), InlineData("Photo camera")]
    public void An_object_that_was_tapped_and_dragged_returns_to_its_place(string name)
    {
        play.Wait(3);
        var target = play.Find(name).Transform;
        var initialPosition = target.Position;
        // The taps alternately stop the music and make the radio jump.
        for (int i = 0; i < 5; i++) play.Tap(name).Wait(.05f);
        play.Wait(6);
        Assert.Equal(initialPosition, target.Position);

        var finger = play.Touch(name).MoveTo("Place 1");
        Assert.NotEqual(initialPosition, target.Position);

        finger.Lift().Wait(1);
        Assert.Equal(initialPosition, target.Position);
    }

    [Fact]
    public void A_balloon_taken_from_the_bunch_is_replaced_and_flies_away()
    {
        const int BunchSize = 4;
        play.Wait(3);
        Assert.Equal(BunchSize, Balloons.Count);

        var takenBalloon = Balloons[0];
        takenBalloon.Prop.Detach();
        play.Wait(1);
        Assert.False(takenBalloon.IsTied);
        Assert.Equal(BunchSize + 1, Balloons.Count);

        play.Wait(15);
        Assert.Equal(BunchSize, Balloons.Count);
        Assert.All(Balloons, static balloon => Assert.True(balloon.IsTied));
    }

    /// <summary>Puts a car on a place of the podium, and waits until the next car has arrived.</summary>
    /// <param name="car">Index of the car, from 0.</param>
    /// <param name="place">Index of the place, from 0.</param>
    void PutCarOnPodium(int car, int place)
    {
        var prop = party.cars[car].carProp;
        prop.Detach();
        prop.AttachToPoint(party.podiumPoints[place]);
        play.Wait(3);
    }
}
