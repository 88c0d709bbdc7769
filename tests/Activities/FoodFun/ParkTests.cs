namespace Mobbi.FoodFun.Tests;

public sealed class ParkTests : ParkVisit
{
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
    public void A_customer_who_reaches_for_a_pizza_is_not_sent_home_before_he_has_it()
    {
        ServePizza();
        var customer = WaitForCustomerAtStall();
        // Simulates a full park where only this customer could be sent home. The tap comes just before the next check of the number of
        // customers.
        Park.customers = [customer];
        Park.zDrags = [];

        play.WaitUntil(() => Time.Now > 7.5).Tap(customer, above: 1).Wait(2);

        Assert.NotNull(customer.HeldPizza);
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
}
