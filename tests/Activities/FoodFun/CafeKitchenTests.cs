namespace Mobbi.FoodFun.Tests;

public sealed class CafeKitchenTests : CafeVisit
{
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

    [Fact]
    public void Taps_on_the_baker_do_not_restart_the_running_mixer() => AssertMixerFinishesDespiteTaps(on: Cafe.Grandma);

    [Fact]
    public void Taps_on_the_running_mixer_do_not_restart_it() => AssertMixerFinishesDespiteTaps(on: Mixer);

    void AssertMixerFinishesDespiteTaps(Component on)
    {
        play.Wait(2).Tap("Baker").WaitUntil(() => Mixer.IsWorking);
        var pot = Mixer.Item!;

        for (int tap = 0; tap < 5; tap++) play.Tap(on, above: .8f).Wait(.7f);

        Assert.True(pot.IsMixed);
    }

    [Fact]
    public void Five_taps_a_second_do_not_keep_the_baker_from_switching_the_mixer_on()
    {
        play.Wait(2);
        for (int tap = 0; tap < 50 && !Mixer.IsWorking; tap++) play.Tap(Cafe.Grandma, above: .9f).Wait(.1f);
        Assert.True(Mixer.IsWorking);
    }

    [Fact]
    public void Taps_on_the_oven_do_not_interrupt_the_baking()
    {
        var pot = MovePotToOven();

        for (int tap = 0; tap < 6; tap++) play.Tap(Oven, above: 1.6f).Wait(.9f);

        Assert.False(pot.IsAlive);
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
    public void The_baker_returns_to_work_after_being_dropped_in_front_of_the_table()
    {
        play.Wait(2).Carry(Cafe.Grandma, new(3.3f, 3, -1), above: 1);
        Assert.True(Cafe.Grandma.IsInAir);
        play.WaitUntil(() => Mixer.IsWorking);
    }

    [Fact]
    public void A_drink_is_prepared_after_the_food_has_been_eaten()
    {
        var food = Cafe.SpawnReadyFoodItem();
        Cafe.TakeAwayServingPoint.AssignItem(food.Object);
        food.Object.Destroy();
        play.Wait(2).Tap("Baker").WaitUntil(() => Mixer.Item is DrinkItem);
    }

    /// <summary>Takes the pot out of the running mixer, and puts it into the oven, which starts baking.</summary>
    CafeItem MovePotToOven()
    {
        play.Wait(2).Tap("Baker").WaitUntil(() => Mixer.IsWorking).Wait(1);
        var pot = Mixer.Item!;
        play.Carry(pot, Oven.ItemRef.Position.Add(x: .45f), above: .2f).WaitUntil(() => Oven.IsWorking).Wait(1);
        return pot;
    }
}
