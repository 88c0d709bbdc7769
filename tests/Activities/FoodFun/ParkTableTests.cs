namespace Mobbi.FoodFun.Tests;

public sealed class ParkTableTests : ParkVisit
{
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
}
