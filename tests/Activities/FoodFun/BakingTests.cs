namespace Mobbi.FoodFun.Tests;

public sealed class BakingTests
{
    readonly PlaySession play = FoodFunTestScene.Open("Baking");

    static TimeToBakeController Game => TimeToBakeController.Instance!;

    static MixerController Mixer => Game.mixerController;

    static OvenController Oven => Game.ovenController;

    void ChooseLemonCake() => play.Wait(3.5f).Tap("Lemon cake").Wait(3);

    void AddToBowl(Ingredients ingredient)
    {
        play.Tap(ingredient).Wait(1);
        if (ingredient.IsHeldAtTippingPoint) play.Tap(ingredient);
        play.WaitUntil(() => ingredient.IsAdded).Wait(.1f);
    }

    void AddRemainingIngredients()
    {
        foreach (var ingredient in Game.ActiveIngredients.Where(candidate => !candidate.IsAdded)) AddToBowl(ingredient);
        play.WaitUntil(() => Mixer.IsReady);
    }

    void TapMixer(int maxTaps)
    {
        for (int tap = 0; tap < maxTaps && !Mixer.IsMixingComplete; tap++) play.Tap(Game.mixingBowl, above: 1).Wait(.5f);
    }

    void PrepareBatter()
    {
        ChooseLemonCake();
        AddRemainingIngredients();
        TapMixer(maxTaps: 30);
    }

    void StartBaking() => play.WaitUntil(() => Oven.IsOvenReady).Tap("Bowl").Wait(1).Tap("Oven");

    [Fact]
    public void A_cake_that_is_chosen_while_it_wobbles_is_shown_upright()
    {
        play.Wait(3.5f);
        var cake = Scenes.FindAll<TimeToBakeChoice>()[0].Transform;
        play.WaitUntil(() => MathF.Abs(cake.Up.X) > .2f, timeout: 20);

        play.Tap(cake.Position).Wait(.6f);

        Assert.Equal(0, cake.Up.X, .001f);
    }

    [Fact]
    public void An_egg_above_the_bowl_invites_an_idle_player()
    {
        ChooseLemonCake();
        var egg = Game.ActiveIngredients.OfType<EggIngredient>().First();
        play.Tap(egg).Wait(2);
        Assert.True(egg.IsHeldAtTippingPoint);
        var size = egg.ingredientsImage.LocalScale;

        play.WaitUntil(() => Vector3.Distance(egg.ingredientsImage.LocalScale, size) > .05f, timeout: 10);
    }

    [Fact]
    public void Ingredients_stay_in_the_bowl_when_the_player_leaves()
    {
        ChooseLemonCake();
        AddToBowl(Game.ActiveIngredients[0]);
        AddToBowl(Game.ActiveIngredients[1]);

        play.LeaveAndReturn().LeaveAndReturn().Wait(1);

        Assert.Equal(2, Game.ActiveIngredients.Count(ingredient => ingredient.IsAdded));
        Assert.False(Game.IsAllIngredientsAdded);
    }

    [Fact]
    public void The_mixer_continues_from_its_progress_when_the_player_returns()
    {
        ChooseLemonCake();
        AddRemainingIngredients();
        TapMixer(maxTaps: 8);
        Assert.InRange(Mixer.MixerSpeed, 4, 5);
        play.Wait(2);
        float mixingTime = Mixer.MixingTime;

        play.LeaveAndReturn().WaitUntil(() => Mixer.IsReady);

        Assert.Equal((mixingTime, 0), (Mixer.MixingTime, Mixer.MixerSpeed));
    }

    [Fact]
    public void The_bowl_is_in_the_mixer_even_if_the_player_leaves_while_it_hops_there()
    {
        ChooseLemonCake();
        foreach (var ingredient in Game.ActiveIngredients) AddToBowl(ingredient);
        play.WaitUntil(static () => Game.mixingBowl.Transform.Parent == Mixer.mixerBowlPosition).Wait(.1f);

        play.LeaveAndReturn().WaitUntil(static () => Mixer.IsReady);

        Assert.Equal(default, Game.mixingBowl.Transform.LocalPosition);
    }

    [Fact]
    public void An_interrupted_bake_starts_again_with_the_bowl_in_the_oven()
    {
        PrepareBatter();
        StartBaking();

        play.Wait(4).LeaveAndReturn();

        Assert.True(Oven.IsBowlInPosition);
        play.Tap("Oven").Wait(OvenController.BakeTime - .5f);
        Assert.False(Oven.IsBakingComplete);
        play.Wait(1);
        Assert.True(Oven.IsBakingComplete);
    }

    [Fact]
    public void A_new_bake_begins_if_the_player_leaves_during_the_celebration()
    {
        PrepareBatter();
        StartBaking();

        play.Wait(OvenController.BakeTime + .5f).Tap("Oven").Wait(1).LeaveAndReturn();

        Assert.False(Game.IsCakeSelected);
    }

    [Fact]
    public void Further_taps_on_the_finished_oven_do_not_affect_the_next_bake()
    {
        PrepareBatter();
        StartBaking();
        play.Wait(OvenController.BakeTime + .2f);
        var top = FoodFunTestScene.PixelOf(Oven.Transform.Position + new Vector3(0, 5.5f, -2.2f));

        play.Tap(top).Wait(.1f).Tap(top).Wait(.1f).Tap(top).WaitUntil(() => !Game.IsCakeSelected);
        play.Wait(.3f).Tap(Scenes.FindAll<TimeToBakeChoice>()[0]).Wait(6);

        Assert.True(Game.IsCakeSelected);
        Assert.True(Game.mixingBowl.IsActiveAndEnabled);
    }

    [Fact]
    public void Ingredients_also_react_if_the_finger_slips()
    {
        ChooseLemonCake();
        foreach (var ingredient in Game.ActiveIngredients)
        {
            play.TapAndSlip(ingredient, above: .4f).Wait(1.2f);
            Assert.True(ingredient.IsHeldAtTippingPoint || ingredient.IsAdded, ingredient.Name);
        }
    }

    [Fact]
    public void Flour_is_added_when_several_short_pours_add_up()
    {
        ChooseLemonCake();
        Ingredients flour = play.Find<Ingredients>("Flour");
        var aboveBowl = Game.mixingBowl.mouth.Position.Add(y: 2);

        PourAndPullAway(flour, aboveBowl);
        Assert.True(flour is { IsAdded: false, IsOnRack: true });

        play.Carry(flour, aboveBowl, holdFor: 1.1f).Wait(1);
        Assert.True(flour.IsAdded);
    }

    [Fact]
    public void Choosing_another_ingredient_sends_a_waiting_ingredient_back()
    {
        ChooseLemonCake();
        Ingredients flour = play.Find<Ingredients>("Flour");
        Ingredients egg = play.Find<Ingredients>("Egg");
        var aboveBowl = Game.mixingBowl.mouth.Position.Add(y: 2);
        PourAndPullAway(flour, aboveBowl);
        play.Tap(egg).Wait(1);
        Assert.True(egg.IsHeldAtTippingPoint);

        play.Carry(flour, aboveBowl, holdFor: 1.1f).Wait(1);

        Assert.True(flour.IsAdded);
        Assert.True(egg.IsOnRack);
    }

    void PourAndPullAway(Ingredients ingredient, Vector3 aboveBowl) =>
        play.Touch(ingredient.Transform.Position.Add(y: .5f)).MoveTo(aboveBowl).Wait(1.1f).MoveTo(aboveBowl.Add(x: 6)).Lift().Wait(1);

    [Theory]
    [InlineData(0, -1.2f)]
    [InlineData(-1.5f, .3f)]
    [InlineData(1, 2)]
    public void An_ingredient_dropped_near_the_bowl_goes_in(float x, float y)
    {
        ChooseLemonCake();
        var target = Game.mixingBowl.mouth.Position.Add(x: x, y: y);

        foreach (var ingredient in Game.ActiveIngredients)
            play.Carry(ingredient, target, holdFor: 0).WaitUntil(() => ingredient.IsAdded, timeout: 8);
    }
}
