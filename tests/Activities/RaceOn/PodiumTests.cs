namespace Mobbi.RacingCars.Tests;

public sealed class PodiumTests
{
    readonly PlaySession play = RaceOnPlay.Open("Podium");
    readonly SceneController_TRPY party = SceneController_TRPY.Instance;

    [Fact]
    public void Only_its_first_time_on_the_podium_brings_the_next_car()
    {
        play.RunUntil(() => party.cars[0].carProp.IsAttached);
        foreach (int place in new[] { 0, 1, 2 }) Put(0, place);
        Assert.Same(party.cars[1], party.CurrentCar);
        Put(1, 0);
        Assert.Same(party.cars[2], party.CurrentCar);
    }

    [Fact]
    public void A_car_whose_step_has_been_taken_by_another_meanwhile_hops_on_to_a_free_one()
    {
        play.RunUntil(() => party.cars[0].carProp.IsAttached);
        Put(0, 0);
        int pointerId = play.Press("Car 1");
        play.Move(pointerId, Screen.Size * new Vector2(.3f, .8f)).Drag("Car 2", onto: "Place 1").Release(pointerId).Run(1);
        Assert.Same(party.podiumPoints[0], party.cars[1].carProp.AttachPoint);
        Assert.Contains(party.cars[0].carProp.AttachPoint, party.podiumPoints);
    }

    [Fact]
    public void The_cup_is_won_by_the_car_that_it_is_let_go_on()
    {
        play.Run(5).Drag("Trophy", onto: "Car 1").Run(.5f);
        Assert.Same(party.trophyPoints[0], party.trophy.AttachPoint);
    }

    [Fact]
    public void The_cup_is_carried_before_cars_and_not_through_them()
    {
        int pointerId = play.Run(5).Press("Trophy");
        foreach (string thing in new[] { "Car 1", "Photo camera" })
        {
            play.Move(pointerId, thing).Run(.5f);
            Assert.Equal("Trophy", Pointers.Fingers[0].Target?.Name);
        }
    }

    [Fact]
    public void Who_wins_the_cup_twice_at_once_stands_as_straight_as_before()
    {
        play.Run(5);
        var chassis = party.cars[0].carComponentBuilder.Transform;
        var straight = chassis.LocalRotation;
        for (int i = 0; i < 2; i++)
        {
            party.trophy.Detach();
            party.trophy.AttachToPoint(party.trophyPoints[0]);
            play.Run(.05f);
        }
        play.Run(2);
        Assert.Equal(0, Angle.Between(straight, chassis.LocalRotation), 1e-2f);
    }

    [Fact]
    public void Who_stands_behind_the_radio_answers_a_finger_on_his_face()
    {
        play.Run(5);
        var radio = play.Find("Radio").Transform.Position;
        var head = party.brickHeads.MinBy(head => Vector3.Distance(head.Transform.Position, radio))!;
        play.Press(Camera.Main!.ToScreen(head.Transform.Position.Add(y: .6f)).AsVector2());
        Assert.Equal(head.Name, Pointers.Fingers[0].Target?.Name);
    }

    [Fact]
    public void Who_dances_to_the_radio_dances_until_it_is_off_and_can_then_be_touched_again()
    {
        play.RunUntil(() => party.brickHeads.All(static head => head is { IsWalking: false, IsDancing: false }));
        play.Tap("Radio").Run(40);
        Assert.All(party.brickHeads, static head => Assert.True(head is { IsDancing: true, IsWalking: false }));
        play.Tap("Radio").Run(.5f);
        Assert.All(party.brickHeads, static head =>
        {
            Assert.True(head is { IsDancing: false, IsTouchable: true });
            Assert.Equal(head.walkTarget, head.Transform.Position);
            Assert.NotSame(HeadPrefab.Jumping, head.faceExpression.Decal);
        });
    }

    [Fact]
    public void Nobody_walks_into_the_podium_or_away_while_the_child_only_looks()
    {
        var podium = play.Run(10).Find("Podium").Require<BoxCollider>().Bounds;
        for (float second = 0; second < 60; second += .2f)
        {
            play.Run(.2f);
            Assert.All(party.brickHeads, head =>
            {
                Assert.True(podium.Distance(head.Transform.Position with { Y = .1f }) > .3f);
                Assert.True(Camera.Main!.IsInView(head.Transform.Position, .3f));
            });
        }
    }

    [Fact]
    public void Who_is_put_on_a_car_rides_on_it()
    {
        play.RunUntil(() => party.brickHeads.All(static head => !head.IsWalking));
        var head = party.brickHeads[0];
        var bonnet = party.cars[0].carComponentBuilder.Body.attachPoint;
        play.Drag(head.Object.Name, to: bonnet.Transform.Position).Run(1);
        Assert.Same(bonnet, head.AttachPoint);

        // All hop for joy, and nobody is smaller for it.
        float[] before = [.. party.brickHeads.Select(static one => one.Transform.Scale.X)];
        Put(0, 0);
        Assert.All(party.brickHeads, (one, i) => Assert.Equal(before[i], one.Transform.Scale.X, .01f));
    }

    [Theory, InlineData("Radio"), InlineData("Photo camera")]
    public void What_is_tapped_and_carried_about_stands_in_its_place_again(string name)
    {
        play.Run(3);
        var target = play.Find(name).Transform;
        var home = target.Position;
        // Each second tap on the radio ends the music, the others make it jump.
        for (int i = 0; i < 5; i++) play.Tap(name).Run(.05f);
        play.Run(6);
        Assert.Equal(home, target.Position);

        int pointerId = play.Press(name);
        play.Move(pointerId, "Place 1");
        Assert.NotEqual(home, target.Position);
        play.Release(pointerId).Run(1);
        Assert.Equal(home, target.Position);
    }

    [Fact]
    public void A_balloon_that_is_taken_off_the_bunch_is_replaced_and_leaves()
    {
        play.Run(3);
        Assert.Equal(4, Balloons.Count);
        var taken = Balloons[0];
        taken.Prop.Detach();
        play.Run(1);
        Assert.False(taken.IsTied);
        Assert.Equal(5, Balloons.Count);
        play.Run(15);
        Assert.Equal(4, Balloons.Count);
        Assert.All(Balloons, static balloon => Assert.True(balloon.IsTied));
    }

    static List<Balloon_TRPY> Balloons => Scenes.FindAll<Balloon_TRPY>();

    void Put(int car, int place)
    {
        party.cars[car].carProp.Detach();
        party.cars[car].carProp.AttachToPoint(party.podiumPoints[place]);
        play.Run(3);
    }
}
