namespace Mobbi.FoodFun.Tests;

public sealed class ParkPizzaTests : ParkVisit
{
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
}
