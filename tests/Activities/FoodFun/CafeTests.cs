namespace Mobbi.FoodFun.Tests;

public sealed class CafeTests : CafeVisit
{
    [Fact]
    public void A_takeaway_customer_leaves_with_food_from_the_counter()
    {
        var customer = ServeTakeAwayCustomer();

        Assert.Null(Cafe.TakeAwayCustomer);
        play.WaitUntil(() => !customer.IsAlive);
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
    public void Customers_do_not_take_a_short_cut_behind_the_counter()
    {
        var customer = FindPasserBy();
        customer.Require<Walker>().TeleportTo(new(-6.5f, 0, 2));

        customer.SitBehindTable();

        play.WaitUntil(() => customer.ReadyToEat || customer.Transform.Position is { X: > 0 and < 1.2f, Z: > .5f and < 2.2f });
        Assert.True(customer.ReadyToEat);
    }

    [Fact]
    public void A_customer_from_the_left_walks_past_the_waiter_to_the_table_without_delay()
    {
        var customer = FindPasserBy();
        customer.Require<Walker>().TeleportTo(new(-4, 0, -1.5f));

        customer.NextAction();

        play.WaitUntil(() => customer.ReadyToEat, timeout: 7);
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
