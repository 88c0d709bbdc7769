namespace Mobbi.FoodFun.Tests;

/// <summary>Automated playthrough of the pizza topping puzzle: fills the outlines on three pizzas with matching toppings.</summary>
sealed class ToppingsPlaythrough() : Playthrough("FoodFun/Toppings")
{
    protected override void Play()
    {
        var game = Require<PizzaPuzzlesController>();
        // The first pizza has only one kind of topping.
        do TopOnePizza(game);
        while (game.Level < 3);
    }

    void TopOnePizza(PizzaPuzzlesController game)
    {
        var eaten = Watch(() => game.pizzaMask.bites[2].IsActive);
        RepeatUntil("all outlines are filled", eaten, () =>
        {
            if (game.IsDragging || game.SelectedTopping is not { } target) return;
            bool usesTap = PickRandom(true, false);
            var slot = usesTap ? target : PickRandom([.. game.ToppingsOnPizza.Where(slot => !slot.IsOccupied)]);
            var topping = game.toppingContainer.Toppings.First(topping => topping.Type == slot.Type);
            if (usesTap) Tap(topping);
            else Drag(topping, onto: slot);
        });
        WaitForReward("the pizza is eaten", eaten);
        WaitUntil("the next one comes", () => !game.pizzaMask.IsEatingPizza);
    }
}
