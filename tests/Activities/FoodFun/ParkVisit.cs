namespace Mobbi.FoodFun.Tests;

/// <summary>Base class for tests of the pizza park. Opens the scene, and provides access to its customers and pizzas.</summary>
public abstract class ParkVisit
{
    protected readonly PlaySession play = FoodFunTestScene.Open("Park");

    protected static PizzaParkController Park => PizzaParkController.Instance!;

    protected static PizzaCustomer FindKidOnSlide() =>
        Park.customers.First(static customer => Park.slide.IsHumanOccupying(customer));

    /// <summary>Makes the chef bake a pizza, and returns it once it is on the counter.</summary>
    protected Pizza ServePizza()
    {
        play.Tap("Chef").WaitUntil(() => Park.PizzaOnCounter is not null).Wait(1);
        return Park.PizzaOnCounter!;
    }

    protected PizzaCustomer WaitForCustomerAtStall()
    {
        play.WaitUntil(() => Park.stall.GetWaitingCustomer() is { IsJumping: false });
        return Park.stall.GetWaitingCustomer()!;
    }
}
