namespace Toybox.FoodFun.Tests;

public sealed class CafeTests
{
    readonly PlaySession play = FoodFunTestScene.Open("Cafe");

    static CornerCafeActivityController Cafe => CornerCafeActivityController.Instance!;

    static Oven Oven => Cafe.OvenStation;

    static Mixer Mixer => Cafe.MixerStation;

    /// <summary>Returns the only customer without a seat, who is passing by at the start.</summary>
    static CafeCustomer FindPasserBy() => Scenes.FindAll<CafeCustomer>().Single(customer => customer.Seat is null);

    /// <summary>Makes a customer take food from the café's counter, and returns the customer.</summary>
    CafeCustomer ServeTakeAwayCustomer()
    {
        var customer = FindPasserBy();
        customer.GoForTakeaway();
        play.WaitUntil(() => Cafe.TakeAwayServingPoint.Item is not null).Wait(1);
        var food = Assert.IsType<FoodItem>(Cafe.TakeAwayServingPoint.Item);
        play.Tap(food, above: .5f);
        Assert.Same(food, customer.FindHeldItem<FoodItem>());
        return customer;
    }

    [Fact]
    public void A_takeaway_customer_leaves_with_food_from_the_counter()
    {
        var customer = ServeTakeAwayCustomer();

        Assert.Null(Cafe.TakeAwayCustomer);
        play.WaitUntil(() => !customer.IsAlive);
    }

    [Fact]
    public void The_mixer_prepares_a_drink_with_cream_after_a_takeaway()
    {
        ServeTakeAwayCustomer();

        play.Wait(2).Tap("Baker").WaitUntil(() => Mixer.Item is { IsMixed: true });

        Assert.True(Assert.IsType<DrinkItem>(Mixer.Item).creamTop.IsActive);
    }

    [Fact]
    public void A_pot_taken_from_the_mixer_stays_unmixed() => Assert.False(MovePotToOven().IsMixed);

    [Fact]
    public void An_interrupted_bake_leaves_the_pot_a_pot_and_can_be_resumed()
    {
        var pot = MovePotToOven();

        play.Tap("Oven door").Wait(8);
        Assert.Same(pot, Oven.Item);

        play.Tap("Oven door").WaitUntil(() => Cafe.TakeAwayServingPoint.Item is FoodItem { IsReadyToServe: true });
        Assert.False(pot.IsAlive);
    }

    /// <summary>Takes the pot out of the running mixer, and puts it into the oven, which starts to bake it.</summary>
    CafeItem MovePotToOven()
    {
        play.Wait(2).Tap("Baker").WaitUntil(() => Mixer.IsWorking).Wait(1);
        var pot = Mixer.Item!;
        play.Carry(pot, Oven.ItemRef.Position.Add(x: .45f), above: .2f).WaitUntil(() => Oven.IsWorking).Wait(1);
        return pot;
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Taps_while_the_mixer_runs_do_not_restart_it(bool tapsBaker)
    {
        play.Wait(2).Tap("Baker").WaitUntil(() => Mixer.IsWorking);
        var pot = Mixer.Item!;

        for (int tap = 0; tap < 5; tap++)
        {
            if (tapsBaker) play.Tap(Cafe.Grandma, above: 1);
            else play.Tap(Mixer, above: .5f);
            play.Wait(.7f);
        }

        Assert.True(pot.IsMixed);
    }

    [Fact]
    public void A_pot_snatched_from_the_bakers_hands_leaves_her_free_for_the_next_one()
    {
        play.Wait(2).Tap("Baker").WaitUntil(() => Cafe.Grandma.FindHeldItem<Pot>() is not null).Wait(.3f);
        var pot = Cafe.Grandma.FindHeldItem<Pot>()!;
        pot.Transform.Parent = null;
        pot.FlickAway(new(8, 8, 0));
        play.Wait(4);
        Assert.Null(Mixer.Item);

        play.Tap("Baker").WaitUntil(() => Mixer.IsWorking);
    }

    [Fact]
    public void Food_from_the_empty_oven_gives_a_customer_two_bites()
    {
        // Waits until the next passer-by has walked past the oven.
        play.WaitUntil(() => Cafe.SittingCustomers.Count > 0, timeout: 120).Wait(6);
        var customer = Cafe.SittingCustomers[0];
        play.Tap("Oven door").Wait(1.5f);
        var food = Assert.IsType<FoodItem>(Oven.Item);

        play.Carry(food, customer.SnapRefTransform.Position.Add(y: .5f), above: .3f).WaitUntil(() => food.servings == 1);
        Assert.Same(food, Cafe.ServingTable.GetClosestFoodOnTable(default));

        // The number of bites is the same if the player taps quickly.
        for (int tap = 0; tap < 8 && food.IsAlive; tap++) play.Tap(customer, above: 1).Wait(.5f);
        Assert.False(food.IsAlive);
        Assert.Equal(2, customer.BytesTaken);
    }

    [Fact]
    public void A_customer_dropped_from_above_the_counter_does_not_stay_in_front_of_it()
    {
        var customer = FindPasserBy();
        customer.GoForTakeaway();
        play.WaitUntil(() => Cafe.ArrivedTakeAwayCustomer == customer);

        play.Carry(customer, new(-.6f, 3, 0), above: .4f);

        Assert.True(customer.IsInAir);
        play.WaitUntil(() => customer.ReadyToEat);
    }

    [Fact]
    public void The_baker_returns_to_work_after_being_dropped_in_front_of_the_table()
    {
        play.Wait(2).Carry(Cafe.Grandma, new(3.3f, 3, -1), above: 1);
        Assert.True(Cafe.Grandma.IsInAir);
        play.WaitUntil(() => Mixer.IsWorking);
    }

    [Fact]
    public void No_customer_appears_twice_at_the_same_time()
    {
        for (int i = 0; i < 50; i++)
        {
            play.Wait(2);
            Assert.Distinct(Scenes.FindAll<CafeCustomer>().Select(static customer => customer.Name));
        }
    }

    [Fact]
    public void A_drink_is_prepared_after_the_food_has_been_eaten()
    {
        var food = Cafe.SpawnReadyFoodItem();
        Cafe.TakeAwayServingPoint.AssignItem(food.Object);
        food.Object.Destroy();
        play.Wait(2).Tap("Baker").WaitUntil(() => Mixer.Item is DrinkItem);
    }

    [Fact]
    public void Ten_minutes_of_taps_and_drags_put_no_two_customers_on_one_seat_and_keep_the_staff_at_work()
    {
        Random random = new(7);
        for (int action = 0; action < 400; action++)
        {
            var target = PickReachableComponent(random);
            if (random.Next(3) > 0) play.Tap(target, above: .4f);
            else play.Carry(target, new(random.Next(-4, 5), random.Next(0, 2), 0), above: .4f);
            play.Wait(1.2f);
            AssertSeatsAreConsistent();
        }
        play.WaitUntil(() => Cafe.Grandma.IsAtRest && Cafe.Grandchild.IsAtRest);
    }

    static Component PickReachableComponent(Random random) => Scenes.FindAll<Component>()
        .Where(static component => component is CafeHuman or CafeItem or KitchenMachine)
        .Where(static component => MathF.Abs(component.Transform.Position.X) < 4.8f && component.Transform.Position.Z < 3)
        .OrderBy(_ => random.Next())
        .First();

    static void AssertSeatsAreConsistent()
    {
        var seated = Scenes.FindAll<CafeCustomer>().FindAll(customer => customer.ReadyToEat);
        Assert.All(seated, customer => Assert.Same(customer, customer.Seat!.AttachedItem));
        Assert.All(Cafe.SittingCustomers, customer => Assert.True(customer.IsSeatedOrHopping));
    }
}
