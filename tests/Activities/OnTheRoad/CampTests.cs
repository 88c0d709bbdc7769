using static Mobbi.OnTheRoad.StopForTheNightProp;

namespace Mobbi.OnTheRoad.Tests;

/// <summary>Tests for the car at the camp, and for unpacking and packing the camping equipment.</summary>
public sealed class CampTests : CampFixture
{
    [Fact]
    public void Everything_is_packed_again_on_the_next_visit()
    {
        LetBothCampersOut();
        Assert.False(Dulva.IsInCar || Lorvo.IsInCar);
        Assert.True(Camp.guitar.IsPlacedOnGround);
        play.Tap("Pot").Wait(3);
        Assert.False(Camp.campfire.pot.IsPacked);

        play.LeaveAndReturn(Camp);
        play.Wait(7);

        Assert.True(Dulva.IsInCar && Lorvo.IsInCar);
        Assert.All(Camp.items, static item => Assert.True(item.IsPacked));
    }

    [Fact]
    public void No_camper_jumps_out_of_the_moving_car()
    {
        play.LeaveAndReturn(Camp);

        play.Wait(6).Tap("Car").Wait(1);
        Assert.True(Dulva.IsInCar && Lorvo.IsInCar);

        play.Wait(4).Tap("Car").Wait(2);
        Assert.False(Dulva.IsInCar);
    }

    [Fact]
    public void The_car_brakes_before_it_stands_still()
    {
        play.LeaveAndReturn(Camp);

        play.WaitUntil(static () => Sound.IsPlaying("sfx_or_mobbi_tyre_skid"), timeout: 9);
        Assert.False(Camp.car.HasEnteredScene);
    }

    [Fact]
    public void Neighbouring_stars_can_be_lit_in_quick_succession()
    {
        var stars = Scenes.FindAll<StopForTheNightStar>().OrderBy(static star => star.Transform.Position.X).ToList();
        foreach (var star in stars) play.Tap(star.Transform.Position).Wait(.15f);
        Assert.All(stars, static star => Assert.True(star.IsShining));
    }

    [Fact]
    public void Dragging_at_the_car_pulls_the_campers_out_one_by_one()
    {
        DragCar();
        Assert.False(Dulva.IsInCar);
        Assert.True(Lorvo.IsInCar);

        DragCar();
        Assert.False(Lorvo.IsInCar);

        void DragCar() => play.Touch("Car").MoveTo(Pointers.Fingers[0].Position - new Vector2(200, 150)).Lift().Wait(3);
    }

    [Fact]
    public void A_mug_emptied_while_the_player_leaves_is_packed_with_the_other_items()
    {
        LetDulvaOut();
        var mug = Camp.items.Find(static item => item.PropName == SFTNPropName.Mug)!;
        var drink = mug.Require<Drink>();
        drink.NumDrinksTakenn = drink.numDrinksRequiredToConsume - 1;
        GiveTo(Dulva, mug);
        Camp.bottomStool.SittingPoint!.Attach(Dulva);
        play.WaitUntil(() => Dulva.CurrentState is DrinkingState, timeout: 5).Wait(.2f);

        play.LeaveAndReturn(Camp, secondsAway: 1);
        play.Wait(1);

        Assert.True(mug.IsPacked);
    }

    [Fact]
    public void On_each_visit_the_upper_stool_must_be_taken_out_before_the_lower_one()
    {
        // Name of the part of the upper stool that covers the lower one.
        const string LowerStoolCover = "Below";
        var lower = Camp.bottomStool;
        var upper = Camp.items.Find(item => item.PropName == lower.PropName && item != lower)!;
        lower.Object.Name = "Lower";
        upper.Object.Name = "Upper";
        for (int visit = 0; visit < 2; visit++)
        {
            Assert.False(lower.IsTouchable);
            play.Tap(LowerStoolCover).Wait(3);
            Assert.True(upper.IsPlacedOnGround);
            Assert.True(lower.IsPacked);

            play.Drag("Lower", to: lower.GroundAttachPoint.Transform.Position.Add(y: .4f)).Wait(1);
            Assert.True(lower.IsPlacedOnGround);

            play.LeaveAndReturn(Camp);
            play.Wait(10);
        }
    }

    [Fact]
    public void A_camper_who_is_stopped_on_the_way_to_the_fire_keeps_the_pot()
    {
        LetDulvaOut();
        var pot = Camp.campfire.pot;
        GiveTo(Dulva, pot);
        play.Tap(Dulva.Transform.Position.Add(y: .6f)).Wait(.3f);
        Assert.True(Dulva.IsBusy);

        Dulva.TrySetState(new IdleState());
        play.Wait(1);

        Assert.False(Dulva.IsBusy);
        Assert.Contains(pot, Dulva.HeldProps);
    }
}
