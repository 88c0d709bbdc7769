using Mobbi.AttachPoints;
using Mobbi.Tottle.States;

namespace Mobbi.FireRescue.Tests;

public sealed class MissionTests
{
    static HelicopterHighSceneController Game => HelicopterHighSceneController.Instance!;

    [Fact]
    public void A_guest_dropped_into_the_full_pool_swims()
    {
        var (play, site) = OpenAtMission("Pool party");
        site.missionTargets[0].IsProgressComplete = true;
        var guest = site.GetInChildren<PoolPartyTottle>()!;

        DropIntoPool(play, guest).Wait(4);

        Assert.True(guest.IsSwimming);
    }

    [Fact]
    public void A_guest_dropped_into_the_empty_pool_jumps_out()
    {
        var (play, site) = OpenAtMission("Pool party");
        var guest = site.GetInChildren<PoolPartyTottle>()!;
        float startX = guest.Transform.Position.X;

        DropIntoPool(play, guest).Wait(4);

        Assert.False(guest.IsSwimming);
        Assert.Equal(startX, guest.Transform.Position.X, .1f);
    }

    [Fact]
    public void A_guest_who_jumps_out_of_the_pool_lands_in_the_right_place_even_if_the_landscape_moves()
    {
        var (play, site) = OpenAtMission("Pool party");
        var guest = site.GetInChildren<PoolPartyTottle>()!;
        var position = guest.Transform.LocalPosition;
        DropIntoPool(play, guest).WaitUntil(() => guest.CurrentState is JumpingState);

        for (int frame = 0; frame < 90; frame++)
        {
            Game.centerParallaxingElement.Position += new Vector3(-.1f, 0, 0);
            play.Wait(Time.FrameSeconds);
        }

        Assert.Equal(position.X, guest.Transform.LocalPosition.X, .1f);
    }

    static PlaySession DropIntoPool(PlaySession play, PoolPartyTottle guest) =>
        play.Drag(guest.Name, new Vector3(-2.5f, 1, guest.Transform.Position.Z));

    [Theory]
    [InlineData("Fire", "Grandmother", "Hay roll")]
    [InlineData("Hot dogs", "Leo", "Stand")]
    public void A_figure_dropped_onto_large_scenery_lands_in_front_of_it(string mission, string figure, string scenery)
    {
        var (play, site) = OpenAtMission(mission);
        var obstacle = site.Object.Find(scenery)!.RequireInChildren<Renderer>();

        play.Drag(figure, obstacle.Bounds.Centre).Wait(2);

        Assert.True(play.Find(figure).Transform.Position.Z < obstacle.Bounds.Min.Z);
    }

    [Fact]
    public void Both_customers_can_sit_on_the_bench_and_get_a_hot_dog_there()
    {
        var (play, site) = OpenAtMission("Hot dogs");
        var bench = site.Object.Find("Bench")!.Transform.Position.Add(y: 1);

        play.Drag("Leo", bench).Wait(1).Drag("Amara", bench).Wait(1);

        var customers = site.GetAllInChildren<HotDogCustomer>().FindAll(static customer => customer is not HotDogServer);
        Assert.All(customers, static customer => Assert.True(customer.IsSitting));

        var hands = customers.SelectMany(static customer => customer.Object.GetAllInChildren<PropHoldPoint>());
        var hotDog = site.GetInChildren<HotDogProp>()!;
        play.Touch(hotDog.Transform.Position.Add(x: -.6f)).MoveTo(hands.MaxBy(static hand => hand.Transform.Position.X)!.Transform.Position)
            .Wait(.2f).Lift();
        Assert.True(hotDog.IsAttached);
    }

    [Fact]
    public void The_helicopter_sprays_a_fire_at_once_after_a_tap()
    {
        var (play, site) = OpenAtMission("Fire", inFlight: true);

        play.Tap("Helicopter").WaitUntil(() => site.missionTargets[0].MissionProgress > 0, timeout: 2);
    }

    [Fact]
    public void The_helicopter_sprays_a_fire_by_itself_after_a_while()
    {
        var (play, site) = OpenAtMission("Fire", inFlight: true);

        play.WaitUntil(() => site.missionTargets[0].MissionProgress > 0, timeout: 12);
    }

    [Fact]
    public void A_carrot_continues_to_grow_after_its_site_was_hidden()
    {
        const int GrowthSteps = 3;
        var (play, site) = OpenAtMission("Farm");
        var carrot = site.GetInChildren<CarrotPlant>()!;

        for (int step = 0; step < GrowthSteps; step++)
        {
            carrot.HandleHitByWater();
            play.Wait(.3f);
            site.Object.IsActive = false;
            play.Wait(.5f);
            site.Object.IsActive = true;
            play.Wait(1.2f);
        }

        Assert.True(carrot.IsCarrot);
    }

    [Fact]
    public void The_rabbit_is_back_in_its_place_after_its_site_was_hidden_during_the_hop()
    {
        const int GrowthSteps = 3;
        var (play, site) = OpenAtMission("Farm");
        var rabbit = site.GetInChildren<FarmAreaRabbit>()!;
        var place = rabbit.Transform.LocalPosition;
        for (int step = 0; step < GrowthSteps; step++)
        {
            foreach (var carrot in site.GetAllInChildren<CarrotPlant>()) carrot.HandleHitByWater();
            play.Wait(1.5f);
        }
        Assert.NotEqual(place, rabbit.Transform.LocalPosition);

        site.Object.IsActive = false;
        play.Wait(.5f);
        site.Object.IsActive = true;
        play.Wait(.5f);

        Assert.Equal(place, rabbit.Transform.LocalPosition);
        Assert.False(rabbit.anim.GetBool("IsJumping"));
    }

    [Fact]
    public void A_figure_dropped_in_front_of_the_flowers_does_not_keep_the_water_from_them()
    {
        const float GrownScale = .35f;
        var (play, site) = OpenAtMission("Farm", inFlight: true);
        site.missionTargets[0].IsProgressComplete = true;
        var helper = site.GetInChildren<HelicopterArmUpTottle>()!;
        var patch = site.GetInChildren<HelicopterFlowerPatch>()!;
        float patchX = patch.Transform.Position.X;
        play.Drag(helper.Name, helper.Transform.Position with { X = patchX + .3f }).Wait(2);
        Assert.Equal(patchX, helper.Transform.Position.X, .5f);

        play.Touch(Camera.GetCameraOf(patch).ToScreen(patch.Transform.Position).AsVector2());

        play.WaitUntil(() => patch.flowers.TrueForAll(static flower => flower.LocalScale.X >= GrownScale), timeout: 20);
    }

    [Fact]
    public void Customers_do_not_run_from_the_water_before_the_stand_has_been_saved() =>
        AssertReactionsToWater(isStandSaved: false,
            typeof(LaughingState), typeof(FreakingState), typeof(LaughingState), typeof(FreakingState));

    [Fact]
    public void Customers_run_from_the_third_splash_after_the_stand_has_been_saved() =>
        AssertReactionsToWater(isStandSaved: true,
            typeof(LaughingState), typeof(FreakingState), typeof(WanderState), typeof(LaughingState));

    static void AssertReactionsToWater(bool isStandSaved, params Type[] expectedReactions)
    {
        var (play, site) = OpenAtMission("Hot dogs");
        play.Wait(4);
        site.missionTargets[0].IsProgressComplete = isStandSaved;
        play.Wait(.1f);
        var customer = site.GetAllInChildren<HotDogCustomer>().First(static customer => customer is not HotDogServer);

        foreach (var reaction in expectedReactions)
        {
            play.WaitUntil(() => customer.IsIdle);
            customer.HandleHitByWater();
            Assert.IsType(reaction, customer.CurrentState);
        }
    }

    [Theory]
    [InlineData("Hot dogs", "Leo", -4.2f)]
    [InlineData("Pool party", "PoolChild", -.4f)]
    public void A_figure_that_was_dragged_away_runs_from_the_water_without_a_jump(string mission, string name, float x)
    {
        var (play, site) = OpenAtMission(mission);
        site.missionTargets[0].IsProgressComplete = true;
        var figure = site.GetAllInChildren<HelicopterSceneTottle>().Find(tottle => tottle.Name == name)!;
        play.Wait(4).Drag(name, figure.Transform.Position with { X = x });

        RunWithoutJumps(play, figure, until: () => figure.CurrentState is WanderState, eachFrame: figure.HandleHitByWater);
    }

    [Fact]
    public void The_cook_runs_back_to_his_stand_from_any_position()
    {
        const float FarFromStand = 2.4f;
        var (play, site) = OpenAtMission("Hot dogs");
        var cook = site.GetInChildren<HotDogServer>()!;
        play.Wait(4).Drag(cook.Name, cook.Transform.Position with { X = FarFromStand }).Wait(1);
        Assert.Equal(FarFromStand, cook.Transform.Position.X, 1f);

        CompleteMission(site);

        RunWithoutJumps(play, cook, until: () => cook.IsAtHotdogStand);
    }

    [Fact]
    public void The_cook_reaches_his_stand_even_if_it_is_tapped_on_his_way()
    {
        var (play, site) = OpenAtMission("Hot dogs");
        var cook = site.GetInChildren<HotDogServer>()!;
        play.Wait(4);
        CompleteMission(site);

        play.WaitUntil(() => cook.CurrentState is SeekState, timeout: 10);
        cook.SpawnHotDog();

        play.WaitUntil(() => cook.IsAtHotdogStand, timeout: 10);
    }

    [Fact]
    public void The_sauce_returns_to_its_counter()
    {
        var (play, site) = OpenAtMission("Hot dogs");
        var sauce = site.GetInChildren<HotDogSauceJug>()!.Transform;
        var position = sauce.Position;

        play.Drag("Sauce", new Vector3(0, 1, position.Z)).Wait(2);

        Assert.Equal(position.X, sauce.Position.X, .1f);
    }

    [Fact]
    public void A_hot_dog_taken_before_the_stand_is_saved_stays_burnt()
    {
        var (play, site) = OpenAtMission("Hot dogs");
        play.Wait(1);
        var taken = site.GetInChildren<HotDogProp>()!;
        Assert.True(taken.IsBurnt);

        play.Drag(taken.Name, new Vector3(.4f, 1, -3)).Wait(3);
        var next = site.GetAllInChildren<HotDogProp>().Find(prop => prop != taken)!;
        CompleteMission(site);
        play.Wait(.2f);

        Assert.True(taken.IsBurnt);
        Assert.False(next.IsBurnt);
    }

    /// <summary>Makes a helicopter mission complete in the next frame, by reducing the required watering time to 0.</summary>
    static void CompleteMission(HelicopterMission site) => site.missionTargets[0].missionCompleteTrigger = 0;

    /// <summary>Advances the game until a condition is true, and asserts that the figure never teleports between two frames.</summary>
    static void RunWithoutJumps(PlaySession play, HelicopterSceneTottle figure, Func<bool> until, Action? eachFrame = null)
    {
        var previous = figure.Transform.Position;
        play.WaitUntil(() =>
        {
            var position = figure.Transform.Position;
            Assert.InRange(Vector3.Distance(previous, position), 0, .4f);
            previous = position;
            if (until()) return true;
            eachFrame?.Invoke();
            return false;
        }, timeout: 10);
    }

    /// <summary>Opens the helicopter scene, and scrolls the landscape until the given mission is in view.</summary>
    static (PlaySession Play, HelicopterMission Site) OpenAtMission(string mission, bool inFlight = false)
    {
        FireRescueSet.Register();
        var play = PlaySession.Open(PlaySet.PrepareEntryScene("FireRescue/Helicopter")).Wait(2);
        if (inFlight)
        {
            var helicopter = HelicopterController.Instance!;
            play.Tap(Game.pilots[0].Name).WaitUntil(() => helicopter.ActivePassenger);
            play.Drag("Helicopter", new Vector3(1, 2, 0)).WaitUntil(() => helicopter.IsFlying);
        }
        // The missions are in random order.
        for (int site = 0; site < 4 && Game.ActiveMission!.Name != mission; site++) PassMission(play);
        return (play.Wait(.2f), Game.ActiveMission!);
    }

    static void PassMission(PlaySession play)
    {
        for (int wrap = 0; wrap < 2; wrap++)
            foreach (float x in (float[])[-16, 16, 0])
            {
                Game.centerParallaxingElement.Position = new(x, 0, 0);
                play.Wait(Time.FrameSeconds);
            }
    }
}
