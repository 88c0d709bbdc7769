namespace Toybox.FoodFun.Tests;

public sealed class BakingTests
{
    readonly PlaySession play = Visits.Open("Baking");

    static TimeToBakeController Game => TimeToBakeController.Instance!;

    static MixerController Mixer => Game.mixerController;

    static OvenController Oven => Game.ovenController;

    void ChooseCake() => play.Wait(3.5f).Tap("Lemon cake").Wait(3);

    void Add(Ingredients ingredient)
    {
        play.Tap(ingredient).Wait(1);
        if (ingredient.IsWaiting) play.Tap(ingredient);
        play.WaitUntil(() => ingredient.IsAdded).Wait(.1f);
    }

    void Fill()
    {
        foreach (var ingredient in Game.ActiveIngredients.Where(candidate => !candidate.IsAdded)) Add(ingredient);
        play.WaitUntil(() => Mixer.IsReady);
    }

    void Mix(int taps)
    {
        for (int tap = 0; tap < taps && !Mixer.IsMixingComplete; tap++) play.Tap(Game.mixingBowl, above: 1).Wait(.5f);
    }

    [Fact]
    public void A_bake_continues_where_it_was_left_in_each_stage()
    {
        ChooseCake();
        Add(Game.ActiveIngredients[0]);
        Add(Game.ActiveIngredients[1]);
        play.LeaveAndReturn().LeaveAndReturn().Wait(1);
        Assert.Equal(2, Game.ActiveIngredients.Count(ingredient => ingredient.IsAdded));
        Assert.False(Game.IsAllIngredientsAdded);

        Fill();
        Mix(8);
        Assert.InRange(Mixer.MixerSpeed, 4, 5);
        play.Wait(2);
        float mixed = Mixer.MixingTime;
        play.LeaveAndReturn().WaitUntil(() => Mixer.IsReady);
        Assert.Equal((mixed, 0), (Mixer.MixingTime, Mixer.MixerSpeed));

        Mix(30);
        play.WaitUntil(() => Oven.IsOvenReady).Tap("Bowl").Wait(1).Tap("Oven").Wait(4).LeaveAndReturn();
        Assert.True(Oven.IsBowlInPosition);
        play.Tap("Oven").Wait(4.5f);
        Assert.False(Oven.IsBakingComplete);
        play.Wait(1).Tap("Oven").Wait(1).LeaveAndReturn();
        Assert.False(Game.IsCakeSelected);
    }

    [Fact]
    public void Further_taps_on_the_finished_oven_do_not_affect_the_next_bake()
    {
        ChooseCake();
        Fill();
        Mix(30);
        play.WaitUntil(() => Oven.IsOvenReady).Tap("Bowl").Wait(1).Tap("Oven").Wait(5.2f);
        var top = Visits.PixelOf(Oven.Transform.Position + new Vector3(0, 5.5f, -2.2f));
        play.Tap(top).Wait(.1f).Tap(top).Wait(.1f).Tap(top).WaitUntil(() => !Game.IsCakeSelected);
        play.Wait(.3f).Tap(Scenes.FindAll<TimeToBakeChoice>()[0]).Wait(6);
        Assert.True(Game.IsCakeSelected);
        Assert.True(Game.mixingBowl.IsActiveAndEnabled);
    }

    [Fact]
    public void Poured_amounts_add_up_and_choosing_another_ingredient_sends_a_waiting_one_back()
    {
        ChooseCake();
        Ingredients flour = play.Find<Ingredients>("Flour");
        Ingredients egg = play.Find<Ingredients>("Egg");
        var above = Game.mixingBowl.mouth.Position.Add(y: 2);
        int pointerId = play.Press(Visits.PixelOf(flour.Transform.Position.Add(y: .5f)));
        play.Move(pointerId, Visits.PixelOf(above)).Wait(1.1f).Move(pointerId, Visits.PixelOf(above.Add(x: 6))).Release(pointerId).Wait(1);
        Assert.True(flour is { IsAdded: false, IsInEmptyPosition: true });

        play.Tap(egg).Wait(1);
        Assert.True(egg.IsWaiting);
        play.Carry(flour, above, holdFor: 1.1f).Wait(1);
        Assert.True(flour.IsAdded);
        Assert.True(egg.IsInEmptyPosition);
    }

    [Theory]
    [InlineData(0, -1.2f)]
    [InlineData(-1.5f, .3f)]
    [InlineData(1, 2)]
    public void An_ingredient_dropped_near_the_bowl_goes_in(float x, float y)
    {
        ChooseCake();
        var target = Game.mixingBowl.mouth.Position.Add(x: x, y: y);
        foreach (var ingredient in Game.ActiveIngredients)
            play.Carry(ingredient, target, holdFor: 0).WaitUntil(() => ingredient.IsAdded, atMost: 8);
    }
}
