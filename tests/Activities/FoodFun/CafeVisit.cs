namespace Mobbi.FoodFun.Tests;

/// <summary>Base class for tests of the café. Opens the scene, and provides access to its customers and kitchen appliances.</summary>
public abstract class CafeVisit
{
    protected readonly PlaySession play = FoodFunTestScene.Open("Cafe");

    protected static CornerCafeActivityController Cafe => CornerCafeActivityController.Instance!;

    protected static Oven Oven => Cafe.OvenStation;

    protected static Mixer Mixer => Cafe.MixerStation;

    /// <summary>Returns the passer-by, who is the only customer without a seat at the start.</summary>
    protected static CafeCustomer FindPasserBy() => Scenes.FindAll<CafeCustomer>().Single(customer => customer.Seat is null);

    /// <summary>Serves a takeaway at the café's counter, and returns the customer who takes it.</summary>
    protected CafeCustomer ServeTakeAwayCustomer()
    {
        var customer = FindPasserBy();
        customer.GoForTakeaway();
        play.WaitUntil(() => Cafe.TakeAwayServingPoint.Item is not null).Wait(1);
        var food = Assert.IsType<FoodItem>(Cafe.TakeAwayServingPoint.Item);
        play.Tap(food, above: .5f);
        Assert.Same(food, customer.FindHeldItem<FoodItem>());
        return customer;
    }
}
