namespace Toybox.FoodFun.Tests;

public sealed class BakingTests
{
    readonly PlaySession play = Visits.Open("Baking");

    static TimeToBakeController Game => TimeToBakeController.Instance!;

    static MixerController Mixer => Game.mixerController;

    static OvenController Oven => Game.ovenController;

    void ChooseCake() => play.Run(3.5f).Tap("Lemon cake").Run(3);

    void Add(Ingredients ingredient)
    {
        play.Tap(ingredient).Run(1);
        if (ingredient.IsWaiting) play.Tap(ingredient);
        play.RunUntil(() => ingredient.IsAdded).Run(.1f);
    }

    void Fill()
    {
        foreach (var ingredient in Game.ActiveIngredients.Where(candidate => !candidate.IsAdded)) Add(ingredient);
        play.RunUntil(() => Mixer.IsReady);
    }

    void Mix(int taps)
    {
        for (int tap = 0; tap < taps && !Mixer.IsMixingComplete; tap++) play.Tap(Game.mixingBowl, above: 1).Run(.5f);
    }

    [Fact]
    public void A_bake_continues_where_it_was_left_in_each_stage()
    {
        ChooseCake();
        Add(Game.ActiveIngredients[0]);
        Add(Game.ActiveIngredients[1]);
        play.LeaveAndReturn().LeaveAndReturn().Run(1);
        Assert.Equal(2, Game.ActiveIngredients.Count(ingredient => ingredient.IsAdded));
        Assert.False(Game.IsAllIngredientsAdded);

        Fill();
        Mix(8);
        Assert.InRange(Mixer.MixerSpeed, 4, 5);
        play.Run(2);
        float mixed = Mixer.MixingTime;
        play.LeaveAndReturn().RunUntil(() => Mixer.IsReady);
        Assert.Equal((mixed, 0), (Mixer.MixingTime, Mixer.MixerSpeed));

        Mix(30);
        play.RunUntil(() => Oven.IsOvenReady).Tap("Bowl").Run(1).Tap("Oven").Run(4).LeaveAndReturn();
        Assert.True(Oven.IsBowlInPosition);
        play.Tap("Oven").Run(4.5f);
        Assert.False(Oven.IsBakingComplete);
        play.Run(1).Tap("Oven").Run(1).LeaveAndReturn();
        Assert.False(Game.IsCakeSelected);
    }

    [Fact]
    public void Further_taps_on_the_finished_oven_do_not_affect_the_next_bake()
    {
        ChooseCake();
        Fill();
        Mix(30);
        play.RunUntil(() => Oven.IsOvenReady).Tap("Bowl").Run(1).Tap("Oven").Run(5.2f);
        var top = Visits.PixelOf(Oven.Transform.Position + new Vector3(0, 5.5f, -2.2f));
        play.Tap(top).Run(.1f).Tap(top).Run(.1f).Tap(top).RunUntil(() => !Game.IsCakeSelected);
        play.Run(.3f).Tap(Scenes.FindAll<TimeToBakeChoice>()[0]).Run(6);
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
        play.Move(pointerId, Visits.PixelOf(above)).Run(1.1f).Move(pointerId, Visits.PixelOf(above.Add(x: 6))).Release(pointerId).Run(1);
        Assert.True(flour is { IsAdded: false, IsInEmptyPosition: true });

        play.Tap(egg).Run(1);
        Assert.True(egg.IsWaiting);
        play.Carry(flour, above, holdFor: 1.1f).Run(1);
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
            play.Carry(ingredient, target, holdFor: 0).RunUntil(() => ingredient.IsAdded, atMost: 8);
    }
}
