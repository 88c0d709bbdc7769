using System.Numerics;
using Mobbi.Zelt.BrickBuilding;
using static Mobbi.TrainSetGo.Tests.TrainRide;
using static Mobbi.TrainSetGo.Tests.YardBuilding;

namespace Mobbi.TrainSetGo.Tests;

public class TrainBrickTests
{
    [Fact]
    public void A_brick_aimed_at_an_occupied_place_finds_room_nearby()
    {
        OpenAtFirstCarriage().Drag("Chimneys", GetPointOnCart(0, 1.2f, 1.3f));

        Assert.True(FindBrick("Chimney").Transform.IsDescendantOf(FindBrick("Boiler").Transform));
    }

    [Fact]
    public void A_brick_dropped_in_the_air_falls_to_the_ground_in_front_of_the_train_and_becomes_smaller()
    {
        var loose = DropBrickInFrontOfTrain(OpenAtFirstCarriage());

        Assert.Equal(0, loose.Transform.Position.Y, .1f);
        Assert.Equal(TrainBrick.LooseBrickZ, loose.Transform.Position.Z, .01f);
        Assert.True(loose.Transform.Scale.X < .8f);
    }

    [Fact]
    public void A_brick_on_the_ground_can_be_picked_up_and_has_its_full_size_on_the_train()
    {
        var play = OpenAtFirstCarriage();
        var loose = DropBrickInFrontOfTrain(play);

        play.DragBrick(loose, GetPointOnCart(1, 0, 1));

        Assert.True(loose.IsAnchored);
        Assert.Equal(1, loose.Transform.Scale.X, .001f);
    }

    static BuildComponent DropBrickInFrontOfTrain(PlaySession play)
    {
        play.Drag("Bricks", PointInFrontOfTrain, holdSeconds: .3f).Wait(2);
        return Assert.Single(Building.LooseBricks);
    }

    [Fact]
    public void A_solid_brick_does_not_take_the_place_of_a_seated_figure()
    {
        OpenAtFirstCarriage().Drag("Bricks", GetPointOnCart(0, -SeatOffset), holdSeconds: .3f).Wait(.1f);

        Assert.False(Train.trainCarts[0].tottleAttachPoints[0].IsBlocked);
    }

    [Fact]
    public void A_cab_encloses_a_seated_figure_and_drops_her_when_it_is_removed()
    {
        var play = OpenAtFirstCarriage();
        var conductor = play.GetConductor();
        var deckSeat = Train.trainCarts[0].tottleAttachPoints[0];

        play.Drag("Cabs", GetPointOnCart(0, -SeatOffset)).Wait(.1f);
        Assert.Same(FindBrick("Cab").tottleAttachPoints[0], conductor.AttachPoint);
        Assert.True(deckSeat.IsBlocked);

        play.Wait(.3f).DragBrick(FindBrick("Cab"), PointInFrontOfTrain).Wait(2);
        Assert.False(conductor.IsAttached);
        Assert.False(deckSeat.IsBlocked);
        Assert.Equal(0, conductor.Transform.Position.Y, .05f);
    }

    [Fact]
    public void Riders_get_off_a_tower_before_the_vacuum_takes_it_and_the_seats_below_are_free_again()
    {
        var play = OpenWithTwoNumbers();
        var rider = play.GetStation().trainStopTottles[0];
        Assert.True(FindBrick("Number 2").tottleAttachPoints[0].Attach(rider));
        play.Tap("Clear all").Wait(3);

        Assert.Empty(BuiltBricks);
        Assert.True(rider.IsAlive());
        Assert.True(rider is { IsTouchable: true, IsAttached: false, IsVisible: true });
        Assert.Equal(0, rider.Transform.Position.Y, .05f);
        Assert.Equal(3, Train.cartAmount);
        Assert.DoesNotContain(Building.GetTottleAttachPoints(), seat => seat.IsBlocked);
    }

    // Opens the yard, and stacks the numbers 1 and 2 on the first carriage.
    static PlaySession OpenWithTwoNumbers() => OpenAtFirstCarriage().Drag("Numbers", GetPointOnCart(1, SeatOffset))
        .Drag("Numbers", GetPointOnCart(1, SeatOffset, 1.9f));

    [Fact]
    public void A_stack_of_bricks_is_dragged_as_a_whole_but_without_its_riders()
    {
        var play = OpenWithTwoNumbers().Wait(2);
        var rider = play.GetStation().trainStopTottles[0];
        var low = FindBrick("Number 1");
        var high = FindBrick("Number 2");
        high.tottleAttachPoints[0].Attach(rider);
        play.DragBrick(low, GetPointOnCart(2, 0, 1));
        Assert.True(high.IsAnchored);
        Assert.True(high.Transform.IsDescendantOf(Train.trainCarts[2].Transform));
        Assert.False(rider.IsAttached);

        play.DragBrick(low, PointInFrontOfTrain).Wait(1.5f);
        Assert.False(high.tottleAttachPoints[0].CanAttach(rider));
    }

    [Fact]
    public void A_roof_that_just_fits_beside_a_figure_leaves_her_the_seat()
    {
        var play = OpenAtFirstCarriage().Drag("Numbers", GetPointOnCart(1, SeatOffset)).Tap("Roofs").Wait(2)
            .Drag("Roofs", GetPointOnCart(1, SeatOffset, 2.2f)).Wait(.1f);
        var seat = Train.trainCarts[0].tottleAttachPoints[0];
        Assert.InRange(seat.Transform.Position.X - FindBrick("Long roof").Transform.Position.X, 2.3f, 2.5f);
        Assert.False(seat.IsBlocked);
        Assert.Same(seat, play.GetConductor().AttachPoint);
    }

    [Fact]
    public void A_disabled_cart_keeps_its_bricks_and_disables_their_attach_points()
    {
        OpenTrainSet(place: "Way").Wait(.2f);
        var cart = Train.trainCarts[1];
        var coach = FindBrick("Coach");
        var attachPoint = coach.Get<BrickBuildingProp_MKTR>()!.AttachPoint!;
        foreach (bool isOn in new[] { false, true })
        {
            cart.IsEnabled = isOn;
            Assert.Equal(isOn, attachPoint.IsEnabled);
            Assert.Equal(coach, attachPoint.Attached!.transform.Get<BuildComponentProp_MKTR>());
        }
    }

    [Fact]
    public void An_overhang_knocks_off_the_upper_bricks_first_and_their_rider_finds_another_seat()
    {
        var play = OpenTrainSet(place: "Way").Wait(.2f);
        var cab = FindBrick("Cab");
        var roof = FindBrick("Roof");
        var knocked = new List<Component>();
        Building.OnBrickRemoved += knocked.Add;
        HitOverhangTwice(cab);
        Assert.Equal([roof, cab], knocked.Distinct());
        Assert.True(roof.Get<PhysicsBody>() is { Velocity.Y: > 1 });

        play.WaitUntil(() => Scenes.FindAll<ParticleSystem>().Exists(static stars => stars is { Name: "Stars", Count: > 0 }), timeout: 2)
            .Wait(3);
        Assert.False(cab.IsAlive());
        Assert.False(roof.IsAlive());
        Assert.Same(Train.trainCarts[0].tottleAttachPoints[0], play.GetConductor().AttachPoint);
        Assert.True(Train.GetCartBounds(0).Max.Y < 5);
    }

    // Simulates a brick that touches the overhang for a second time before it has fallen.
    static void HitOverhangTwice(BuildComponentProp_MKTR brick)
    {
        Building.HandleOverhangTriggerEnter(brick.clothColliders[0]);
        Building.HandleOverhangTriggerEnter(brick.clothColliders[0]);
    }

    [Fact]
    public void A_rider_who_loses_the_only_seat_on_the_line_waits_in_the_yard()
    {
        var play = OpenTrainSet(place: "Way").Wait(.2f);
        var other = play.GetStation().trainStopTottles[0];
        foreach (var seat in Building.GetTottleAttachPoints()) seat.ReserveFor(other);
        Building.HandleOverhangTriggerEnter(FindBrick("Cab").clothColliders[0]);
        play.Wait(4);

        Assert.Contains(play.GetConductor(), play.GetStation().trainStopTottles);
        Assert.Empty(Train.tottlesOnTrain);
    }

    [Fact]
    public void Nothing_is_built_on_a_brick_that_a_second_finger_has_taken_away()
    {
        var play = OpenAtFirstCarriage();
        var finger = play.Touch("Chimneys").MoveTo(GetPointOnCart(0, .8f, 2.9f)).Wait(.5f);
        Assert.True(FindBrick("Chimney").Transform.IsDescendantOf(FindBrick("Boiler").Transform));
        play.DragBrick(FindBrick("Boiler"), PointInFrontOfTrain);
        finger.Lift().Wait(2);

        Assert.All(BuiltBricks, brick => Assert.True(brick.Transform.IsDescendantOf(Train.Transform)));
    }

    [Fact]
    public void A_brick_held_by_a_second_finger_disappears_when_building_ends()
    {
        var play = OpenAtFirstCarriage();
        var finger = play.Touch("Bricks").MoveTo(PointInFrontOfTrain).Wait(.3f);
        MainScene.ShowNavigationUI();
        finger.Lift().Wait(2);

        Assert.Empty(Building.LooseBricks);
    }
}
