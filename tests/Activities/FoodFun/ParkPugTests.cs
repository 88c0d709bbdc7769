namespace Mobbi.FoodFun.Tests;

public sealed class ParkPugTests : ParkVisit
{
    /// <summary>Position on the ground that the pug can reach.</summary>
    static readonly Vector3 groundBesidePug = new(1.6f, -.4f, -1.5f);

    [Fact]
    public void A_pug_that_is_eating_does_not_chase_the_squirrel()
    {
        var pizza = ServePizza();
        play.Carry(pizza, groundBesidePug, holdFor: .2f).WaitUntil(() => Park.pug.IsEating);

        play.Wait(.4f).Tap("Squirrel").WaitUntil(() => !pizza.IsAlive).Wait(1);

        Assert.Equal(0, Park.pug.Transform.Position.Y);
    }

    [Fact]
    public void The_pug_turns_to_the_player_again_after_chasing_the_squirrel()
    {
        play.Wait(2).Tap("Squirrel").Wait(10);

        Assert.True(Park.pug.Transform.Forward.Z < -.5f);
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
    public void The_pug_also_barks_if_the_finger_slips_during_the_tap()
    {
        play.TapAndSlip(Park.pug, above: .4f);

        play.WaitUntil(() => Park.pug.animator.IsInState("Bark"), timeout: 1);
    }

    [Fact]
    public void The_pug_waits_beside_the_table_while_a_pizza_lies_on_it()
    {
        play.Carry(ServePizza(), Park.table.FoodParent.Position).Wait(4);
        Assert.NotNull(Park.PizzaOnTable);
        Assert.InRange(Park.pug.Transform.Position.X - Park.table.Transform.Position.X, 1.2f, 2);
    }

    [Fact]
    public void The_pug_does_not_run_into_the_tree_stump()
    {
        Vector3 stump = play.Find("Squirrel").Transform.Position.With(y: 0);

        play.Carry(ServePizza(), stump.Add(x: .5f, y: 1.5f), holdFor: 3);

        Assert.InRange(Vector3.Distance(Park.pug.Transform.Position, stump), .9f, 2);
    }
}
