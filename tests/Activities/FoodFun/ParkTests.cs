namespace Toybox.FoodFun.Tests;

public sealed class ParkTests
{
    /// <summary>Position on the ground within reach of the pug.</summary>
    static readonly Vector3 groundBesidePug = new(1.6f, -.4f, -1.5f);

    readonly PlaySession play = FoodFunTestScene.Open("Park");

    static PizzaParkController Park => PizzaParkController.Instance!;

    Pizza ServePizza()
    {
        play.Tap("Chef").WaitUntil(() => Park.PizzaOnCounter is not null).Wait(1);
        return Park.PizzaOnCounter!;
    }

    PizzaCustomer WaitForCustomerAtStall()
    {
        play.WaitUntil(() => Park.stall.GetWaitingCustomer() is { IsJumping: false });
        return Park.stall.GetWaitingCustomer()!;
    }

    static PizzaCustomer FindKidOnSlide() => Park.customers.First(static customer => Park.slide.IsHumanOccupying(customer));

    [Fact]
    public void The_park_opens_with_five_customers_and_never_holds_more_than_its_lanes_allow()
    {
        play.Wait(7.5f);
        Assert.Equal(5, CountCustomersInPark());
        for (int i = 0; i < 20; i++)
        {
            play.Wait(8);
            Assert.InRange(CountCustomersInPark(), 3, Park.zDrags.Length);
        }

        static int CountCustomersInPark() => Park.customers.Count(customer => customer.Transform.Position.X < 8.5f);
    }

    [Fact]
    public void The_next_customer_reaches_the_stall_even_if_figures_stand_on_the_meadow()
    {
        var kids = Park.customers.FindAll(Park.slide.IsHumanOccupying);
        foreach (var kid in kids) play.Carry(kid, new(2.5f, .1f, -1.2f), above: .7f).Wait(2);

        Park.CarryAwayPizza(WaitForCustomerAtStall());

        play.Wait(1).WaitUntil(() => Park.stall.GetWaitingCustomer() is not null);
    }

    [Fact]
    public void A_customer_who_has_taken_a_pizza_home_returns_with_empty_hands()
    {
        var customerAtStall = WaitForCustomerAtStall();
        foreach (var customer in Park.customers.Where(static customer => customer.Transform.Position.X > 8.5f))
            customer.HoldPizza(Park.NewPizza());

        Park.CarryAwayPizza(customerAtStall);

        play.Wait(1).WaitUntil(() => Park.stall.GetWaitingCustomer() is not null, timeout: 60);
        Assert.True(Park.stall.GetWaitingCustomer()!.HasEmptyHands);
    }

    [Fact]
    public void A_pug_that_is_eating_does_not_chase_the_squirrel()
    {
        var pizza = ServePizza();
        play.Carry(pizza, groundBesidePug, holdFor: .2f).WaitUntil(() => Park.pug.IsEating);

        play.Wait(.4f).Tap("Squirrel").WaitUntil(() => !pizza.IsAlive).Wait(1);

        Assert.Equal(0, Park.pug.Transform.Position.Y);
    }

    [Fact]
    public void A_pug_disturbed_before_its_meal_leaves_the_pizza_and_eats_it_later()
    {
        var pizza = ServePizza();
        play.Carry(pizza, groundBesidePug, holdFor: .2f).WaitUntil(() => Park.pug.IsEating);

        play.Carry(Park.pug, new(-1, 1, -1.5f), above: .4f).Wait(3);
        Assert.False(Park.pug.IsEating);
        Assert.False(pizza.IsEaten);

        play.Carry(pizza, new(2.2f, -.4f, -1.5f), above: .05f).WaitUntil(() => !pizza.IsAlive);
    }

    [Fact]
    public void An_idle_player_is_still_invited_after_the_pug_has_taken_the_pizza_from_the_finger()
    {
        foreach (var customer in Park.customers) Park.UnregisterTimeOutHandler(customer);
        var pizza = ServePizza();

        play.Carry(pizza, groundBesidePug, holdFor: 3).WaitUntil(() => !pizza.IsAlive);

        play.WaitUntil(Park.pizzaGuy.IsWaving);
    }

    [Fact]
    public void A_pizza_dragged_away_from_a_customer_who_reaches_for_it_stays_with_the_finger()
    {
        var pizza = ServePizza();
        var customer = WaitForCustomerAtStall();

        play.Wait(1).Tap(customer, above: 1);
        play.Touch(pizza.Transform.Position).MoveTo(Screen.Size * new Vector2(.5f, .95f), seconds: .3f).Wait(1.5f);

        Assert.True(pizza.IsDragged);
        Assert.True(customer.HasEmptyHands);
    }

    [Fact]
    public void A_customer_who_reaches_for_a_pizza_is_not_sent_home_before_he_has_it()
    {
        ServePizza();
        var customer = WaitForCustomerAtStall();
        // Simulates a full park in which no other customer can be sent home. The next check of the number of customers follows just after
        // the tap.
        Park.customers = [customer];
        Park.zDrags = [];

        play.WaitUntil(() => Time.Now > 7.5).Tap(customer, above: 1).Wait(2);

        Assert.NotNull(customer.HeldPizza);
    }

    [Fact]
    public void A_kid_on_the_slide_finishes_its_pizza_after_repeated_taps_and_slides_on()
    {
        var kid = FindKidOnSlide();
        kid.HoldPizza(ServePizza());

        for (int tap = 0; tap < 8 && kid.HeldPizza is not null; tap++)
        {
            kid.OnTap(new());
            play.Wait(.5f);
        }
        Assert.Null(kid.HeldPizza);

        var seat = kid.Seat;
        play.WaitUntil(() =>
        {
            kid.OnTap(new());
            return kid.Seat != seat;
        });
    }

    [Fact]
    public void A_kid_who_sits_down_with_a_pizza_during_a_walk_continues_the_walk_afterwards()
    {
        var kid = Park.customers.First(static customer => customer.IsKid);
        kid.LeaveSeat();
        kid.Transform.Position = Park.BackgroundWalkL[1].Position with { X = -1 };
        kid.HoldPizza(ServePizza());

        Park.TapHuman(kid);

        play.WaitUntil(() => kid.HeldPizza is null).WaitUntil(() => kid.Transform.Position.X < -5);
    }

    [Fact]
    public void A_pizza_on_the_counter_stays_available_when_a_customer_gets_another_one()
    {
        var first = ServePizza();
        Park.customers[0].HoldPizza(first);
        var second = ServePizza();

        Park.customers[1].HoldPizza(first);

        Assert.Same(second, Park.PizzaOnCounter);
    }

    [Fact]
    public void A_pizza_has_the_same_size_in_hands_as_on_the_counter()
    {
        var pizza = ServePizza();
        float size = pizza.Transform.Scale.X;

        Park.customers[0].HoldPizza(pizza);

        Assert.Equal(size, pizza.Transform.Scale.X, .05f);
    }

    [Fact]
    public void A_pizza_lasts_two_bites()
    {
        var kid = FindKidOnSlide();
        var pizza = ServePizza();

        kid.EatPizza(pizza, eatEntireThing: false);
        play.Wait(3);
        Assert.Same(pizza, kid.HeldPizza);

        kid.EatPizza(pizza, eatEntireThing: false);
        play.Wait(3);
        Assert.False(pizza.IsAlive);
        Assert.Null(kid.HeldPizza);
    }

    [Fact]
    public void A_customer_dropped_beside_the_table_sits_down_and_puts_his_pizza_on_it()
    {
        ServePizza();
        var customer = WaitForCustomerAtStall();
        play.Wait(1);
        customer.HoldPizza(Park.PizzaOnCounter!);

        play.Wait(.3f).Carry(customer, new(-2.5f, 3.4f, -.8f), above: 1.6f).Wait(2);

        Assert.True(Park.table.IsHumanOccupying(customer));
        Assert.NotNull(Park.PizzaOnTable);
    }

    [Theory]
    [InlineData(-2.8f, 2)]
    [InlineData(-2.4f, 6)]
    public void A_customer_dropped_onto_a_table_without_a_free_stool_does_not_stay_inside_it(float x, int lane)
    {
        var customer = WaitForCustomerAtStall();
        SeatOthersAtTable(customer);
        customer.SetZDrag(Park.zDrags[lane]);

        play.Carry(customer, new(x, 0, customer.dragZPos), above: .7f).Wait(2);

        Assert.True(Vector3.Distance(customer.Transform.Position, Park.table.Transform.Position) > 1);
    }

    static void SeatOthersAtTable(PizzaCustomer excluded)
    {
        var seated = Park.customers.Where(customer => customer != excluded && customer.Seat is not null);
        foreach (var (customer, stool) in seated.Zip(Park.table.occupyPegs).ToArray())
        {
            customer.LeaveSeat();
            customer.SitOn(stool);
        }
    }

    [Fact]
    public void The_pug_waits_beside_the_table_while_a_pizza_lies_on_it()
    {
        play.Carry(ServePizza(), Park.table.FoodSpot.Position).Wait(4);
        Assert.NotNull(Park.PizzaOnTable);
        Assert.InRange(Park.pug.Transform.Position.X - Park.table.Transform.Position.X, 1.2f, 2);
    }
}
