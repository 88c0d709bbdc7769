using static Mobbi.OnTheRoad.StopForTheNightProp;

namespace Mobbi.OnTheRoad.Tests;

public sealed class CampTests
{
    readonly PlaySession play;

    public CampTests()
    {
        OnTheRoadSet.Register();
        play = PlaySession.Open(PlaySet.SelectEntryScene("OnTheRoad/Camp")).Wait(10);
    }

    static StopForTheNightSceneController Camp => StopForTheNightSceneController.Instance;

    static StopForTheNightTottle Dulva => Camp.dulva;

    static StopForTheNightTottle Lorvo => Camp.lorvo;

    [Fact]
    public void On_the_next_visit_everything_is_packed_again_and_no_camper_jumps_out_of_the_moving_car()
    {
        LetBothCampersOut();
        Assert.False(Dulva.IsInCar);
        Assert.False(Lorvo.IsInCar);
        Assert.True(Camp.guitar.IsPlacedOnGround);
        play.Tap("Pot").Wait(3);
        Assert.False(Camp.campfire.pot.IsPacked);

        LeaveAndReturn();
        play.Wait(6).Tap("Car").Wait(1);
        Assert.True(Dulva.IsInCar);
        Assert.True(Lorvo.IsInCar);
        Assert.All(Camp.items, static item => Assert.True(item.IsPacked));

        play.Wait(4).Tap("Car").Wait(2);
        Assert.False(Dulva.IsInCar);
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

        Camp.HandleTransitionAway();
        play.Wait(1);
        Camp.HandleTransitionIn();
        Camp.HandleTransitionInComplete();
        play.Wait(1);

        Assert.True(mug.IsPacked);
    }

    [Fact]
    public void A_listening_animal_runs_off_when_a_camper_is_dragged_into_it()
    {
        LetBothCampersOut();
        play.Tap("Guitar");
        var animals = Camp.animals;
        play.WaitUntil(() => animals.ActiveAnimal is { IsIdle: true, Transform.Position.X: > -4 and < 4 }, timeout: 30);

        var animal = animals.ActiveAnimal!;
        play.Drag(Lorvo.Object.Name, to: animal.Transform.Position, holdSeconds: .5f);

        Assert.True(animal.HasCollided);
    }

    [Fact]
    public void An_animal_that_listens_to_a_camper_at_the_edge_stays_on_the_screen()
    {
        const int SongCount = 4;
        LetBothCampersOut();
        var animals = Camp.animals;
        for (int song = 0; song < SongCount; song++)
        {
            GiveTo(Lorvo, Camp.guitar);
            play.WaitUntil(() => animals.ActiveAnimal is not null).Wait(9);
            Assert.InRange(Camera.Main!.ToViewport(animals.ActiveAnimal!.Transform.Position).X, .05f, .95f);

            Camp.guitar.Release();
            play.WaitUntil(() => animals.ActiveAnimal is null);
        }
    }

    [Fact]
    public void On_each_visit_the_upper_stool_must_be_taken_out_before_the_lower_one()
    {
        // This part of the upper stool covers the lower one.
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

            LeaveAndReturn();
            play.Wait(10);
        }
    }

    [Fact]
    public void A_pot_dropped_above_the_fire_hangs_there()
    {
        LetDulvaOut();
        play.Tap("Pot").Wait(3).Drag("Pot", onto: "Hook").Wait(1);

        Assert.True(Camp.campfire.IsPotAttached);
    }

    [Fact]
    public void A_camper_taken_out_of_bed_does_not_stand_inside_the_bed()
    {
        LetDulvaOut();
        play.Tap("Bed").Wait(4);
        var bed = Camp.bed.Require<Collider>().Bounds;
        Dulva.bedAttachPoint.Attach(Dulva);

        play.Wait(1).Drag(Dulva.Object.Name, to: new(bed.Max.X - .5f, .5f, bed.Min.Z)).Wait(3);

        Assert.False(Dulva.IsAttached);
        Assert.True(Dulva.Transform.Position.Z < bed.Min.Z);
    }

    [Fact]
    public void A_pot_taken_from_a_camper_on_the_way_to_the_fire_stays_where_it_was_put()
    {
        LetDulvaOut();
        play.Tap("Pot").Wait(3);
        var pot = Camp.campfire.pot;
        pot.Object.Name = "Soup";
        Dulva.Transform.Position = new(-3, 0, -.8f);
        GiveTo(Dulva, pot);

        play.Wait(.3f).Tap(Dulva.Object.Name).Wait(.3f).Drag("Soup", to: new(-3, 2, -.4f), holdSeconds: 4);
        play.Wait(1);

        Assert.Equal(pot.GroundAttachPoint, pot.AttachPoint);
    }

    [Fact]
    public void A_camper_with_the_guitar_faces_the_player_and_the_guitar_can_be_taken_away_even_at_the_edge_of_the_screen()
    {
        LetBothCampersOut();
        Dulva.Transform.SetPose(new(-3.76f, 0, -.8f), Angle.Euler(0, 90, 0));
        play.Tap("Guitar").Wait(1);
        Assert.Contains(Camp.guitar, Dulva.HeldProps);
        Assert.InRange(Dulva.Transform.Forward.Z, -1.01f, -.99f);

        play.Drag("Guitar", onto: "Car").Wait(3);
        Assert.False(Dulva.IsHoldingProp);
        Assert.True(Camp.guitar.IsPlacedOnGround);
    }

    [Fact]
    public void A_camper_carried_to_bed_sleeps_until_a_tap_and_tapping_the_bed_starts_another_night()
    {
        LetDulvaOut();
        play.Tap("Bed").Wait(3).Drag(Dulva.Object.Name, onto: "Place in bed").Wait(5);
        for (int night = 0; night < 2; night++)
        {
            Assert.Equal(Dulva.bedAttachPoint, Dulva.AttachPoint);
            Assert.IsType<SleepingState>(Dulva.CurrentState);

            play.Tap(Dulva.Object.Name).Wait(4);
            Assert.True(Dulva.IsIdle);

            play.Tap("Bed").Wait(5);
        }
    }

    /// <summary>Lets the first camper, Dulva, out of the car.</summary>
    void LetDulvaOut() => play.Tap("Car").Wait(3);

    /// <summary>Lets both campers out of the car, and waits until the guitar is on the ground.</summary>
    void LetBothCampersOut()
    {
        LetDulvaOut();
        play.Tap("Car").Wait(8);
    }

    static void LeaveAndReturn()
    {
        Camp.HandleTransitionAway();
        Camp.HandleTransitionIn();
        Camp.HandleTransitionInComplete();
    }

    static void GiveTo(StopForTheNightTottle camper, StopForTheNightProp prop)
    {
        prop.Detach();
        prop.AttachToPoint(camper.GetHoldPoint(prop));
    }
}
