using Mobbi.TrainSetGo;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;
using static Toybox.Activities.Tests.Journey;
using static Toybox.Activities.Tests.WashVisit;

namespace Toybox.Activities.Tests;

public class TrainWashTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void A_muddy_train_can_be_scrubbed_rinsed_and_charged_by_dragging_the_tools(int carts)
    {
        var visit = new WashVisit([.. Enumerable.Repeat(.3f, carts)]);
        var play = visit.Play;
        var wash = visit.Wash;
        AssertIsPointedAt(visit, wash.brush);
        visit.Rinse(0);
        Assert.Equal(.3f, MudOn(0));

        for (int cart = 0; cart < carts; cart++)
        {
            visit.Scrub(cart);
            Assert.True(wash.bubbleBurstParticles[cart].IsPlaying);
        }
        Assert.True(wash.AreAllSudsComplete);
        play.Wait(3);
        AssertIsPointedAt(visit, wash.waterGun);
        Assert.False(visit.IsConfettiFlying);

        for (int cart = 0; cart < carts; cart++) visit.Rinse(cart);
        play.WaitUntil(() => visit.IsConfettiFlying, atMost: 3).WaitUntil(() => visit.IsBatteryShown, atMost: 4).Wait(3);
        AssertIsPointedAt(visit, wash.charger);

        visit.PlugIn();
        Assert.True(wash.chargeStation.IsCharging);
        visit.Charge();
        Assert.True(visit.IsConfettiFlying);
        play.Wait(3);
        Assert.False(visit.IsBatteryShown || wash.charger.IsAttached);
        Assert.Equal(wash, TheLine.ActiveTrainStation);
    }

    [Fact]
    public void A_touch_slightly_beside_a_tool_takes_the_tool_and_not_the_train_behind_it()
    {
        var play = new WashVisit(1, 1, 1).Play;
        var tools = Scenes.FindAll<WashTool>();
        var misses = from tool in tools
                     from step in Enumerable.Range(1, 12)
                     from direction in Angle.Directions(16)
                     let pixel = OnScreen(tool.Transform.Position + Vector3.UnitY) + 8 * step * direction
                     where Pointers.FindHits(pixel) is [var top, ..] && Pointers.FindListener<IDragListener>(top.Object) == Train.Object
                     select (tool, pixel);
        var (nearestTool, miss) = misses.First();
        float parked = Train.sSplinePosition;
        int pointerId = play.Press(miss);
        play.Move(pointerId, miss + new Vector2(300, 100), seconds: 1);
        Assert.True(nearestTool.IsDragging);
        Assert.Equal(parked, Train.sSplinePosition);
    }

    [Fact]
    public void The_worker_washes_and_charges_the_train_when_the_player_only_taps()
    {
        var visit = new WashVisit(.25f, .1f, .1f);
        var play = visit.Play;
        var wash = visit.Wash;
        visit.Fetch(wash.brush);
        for (int scrub = 0; scrub < 4; scrub++)
        {
            Assert.False(wash.AreAllSudsComplete);
            if (scrub % 2 == 0) visit.TapTrain();
            else visit.TapWorker();
            visit.UntilCalm();
        }
        Assert.True(wash.AreAllSudsComplete);

        visit.Fetch(wash.waterGun);
        Assert.False(wash.brush.IsAttached);
        for (int cart = 0; cart < 3; cart++)
        {
            visit.TapTrain();
            visit.UntilCalm();
            play.Wait(3);
            visit.UntilCalm();
        }
        Assert.True(wash.AreAllRinsesComplete);

        play.WaitUntil(() => visit.IsBatteryShown).Wait(2);
        visit.UntilCalm();
        visit.Tap(wash.chargeStation);
        play.WaitUntil(() => visit.Worker.IsHoldingCharger);
        visit.UntilCalm();
        visit.TapWorker();
        play.WaitUntil(() => wash.chargeStation.IsCharging);
        visit.Charge();
        Assert.True(visit.IsConfettiFlying);
    }

    [Fact]
    public void After_charging_first_the_brush_is_suggested_and_the_battery_stays_charged()
    {
        var visit = new WashVisit(.2f);
        visit.PlugIn();
        Assert.True(visit.IsBatteryShown);
        visit.Charge();
        AssertIsPointedAt(visit, visit.Wash.brush, within: 2);
        visit.Scrub(0);
        visit.Rinse(0);
        visit.Play.Wait(8);
        Assert.True(visit.Wash.AreAllRinsesComplete);
        Assert.False(visit.IsBatteryShown);
    }

    [Fact]
    public void The_water_runs_while_its_holder_is_pressed_and_continues_when_the_gun_is_dragged_away()
    {
        var visit = new WashVisit(.5f);
        var play = visit.Play;
        var gun = visit.Wash.waterGun;
        visit.Fetch(gun);
        int pointerId = visit.PressWorker();
        play.WaitUntil(() => gun.waterStream.IsActive).Wait(3);
        Assert.True(gun.waterStream.IsActive);
        play.Release(pointerId).Wait(.1f);
        Assert.False(gun.waterStream.IsActive || Sound.IsPlaying(SFX.tsg_water_hose_spraycar_loop));

        pointerId = visit.PressWorker();
        play.WaitUntil(() => gun.waterStream.IsActive);
        int otherPointerId = play.Press(gun.Name);
        play.Move(otherPointerId, Screen.Size / 2).Release(pointerId).Wait(1);
        Assert.True(gun.waterStream.IsActive && !gun.IsAttached);
        play.Release(otherPointerId).Wait(1);
        Assert.False(gun.waterStream.IsActive);
    }

    [Fact]
    public void The_worker_also_sprays_when_the_gun_is_pressed_and_keeps_clear_of_other_figures()
    {
        var visit = new WashVisit(1, 1, 1);
        var play = visit.Play;
        var gun = visit.Wash.waterGun;
        var worker = visit.Worker;
        var bystander = play.Find("Splasher").Transform;
        bystander.Position = (Train.Transform.Position with { Y = 0 }) + new Vector3(1.7f, 0, -4.2f);
        visit.Fetch(gun);
        int pointerId = play.Press(gun.Name);
        play.WaitUntil(() => gun.waterStream.IsActive).Wait(2);
        Assert.True(gun.waterStream.IsActive);
        Assert.True(Vector3.Distance(bystander.Position, worker.Transform.Position) > 1.3f);
        Assert.InRange(Vector3.Distance(Train.Transform.Position with { Y = 0 }, worker.Transform.Position), 4, 4.9f);
        play.Release(pointerId).Wait(.1f);
        Assert.False(gun.waterStream.IsActive);
    }

    [Fact]
    public void A_journey_that_starts_at_the_wash_begins_muddy_and_scrubbing_creates_a_limited_amount_of_suds()
    {
        var play = Open("Wash").UntilParked().Wait(4);
        var wash = play.Find<SceneController_TWSH>("Train wash");
        Assert.False(wash.chargeStation.IsChargePanelShown);
        Assert.All(Train.MudControllers.SelectMany(static mud => mud.cartMeshRenderers),
            static part => Assert.True(part.Properties.GetFloat(Surface.DirtAmount) > .5f));

        for (int cart = 0; cart < 3; cart++) wash.brush.CleanWithTottle(cart);
        play.Wait(6);
        Assert.InRange(Train.GetAllInChildren<ParticleSystem>().Sum(static suds => suds.Count), 150, 260);
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1024, 768)]
    [InlineData(1440, 720)]
    public void Taps_slightly_beside_the_rotor_do_not_move_the_train(int width, int height)
    {
        var visit = new WashVisit(1);
        Screen.Resize(width, height);
        visit.Play.Wait(2);
        foreach (var direction in Angle.Directions(16))
            visit.Play.Tap(OnScreen(visit.Wash.chargeStation.fan!.Position + new Vector3(direction * ChargeShapes.RotorRadius * 1.6f, 0)));
        visit.Play.Wait(3);
        Assert.Equal(visit.Wash, TheLine.ActiveTrainStation);
    }

    [Fact]
    public void Dragging_a_brush_that_is_in_use_does_not_move_the_train()
    {
        var visit = new WashVisit(1, 1, 1);
        var play = visit.Play;
        var worker = visit.Worker;
        visit.Fetch(visit.Wash.brush);
        visit.TapTrain();
        play.WaitUntil(() => !worker.IsTouchable);
        float parked = Train.sSplinePosition;
        int pointerId = play.Press(visit.Wash.brush.Name);
        play.Move(pointerId, Screen.Size / 2, seconds: .5f).Release(pointerId).Wait(1);
        Assert.Equal(parked, Train.sSplinePosition);
        Assert.Equal(visit.Wash, TheLine.ActiveTrainStation);
    }

    public enum Job { Fetch, Scrub, Spray, Plug }

    public enum Break { WorkerTaken, ToolTaken, TrainLeaves }

    // All combinations of job and interruption, except taking the water gun while it sprays, which has its own test.
    public static IEnumerable<TheoryDataRow<Job, Break>> BrokenJobs =>
        from job in Enum.GetValues<Job>()
        from interruption in Enum.GetValues<Break>()
        where (job, interruption) != (Job.Spray, Break.ToolTaken)
        select new TheoryDataRow<Job, Break>(job, interruption);

    [Theory]
    [MemberData(nameof(BrokenJobs))]
    public void After_an_interrupted_job_the_worker_and_the_tool_are_ready_for_the_next(Job job, Break interruption)
    {
        var visit = new WashVisit(1, 1, 1);
        var play = visit.Play;
        var wash = visit.Wash;
        var worker = visit.Worker;
        WashTool tool = job switch { Job.Spray => wash.waterGun, Job.Plug => wash.charger, _ => wash.brush };
        var home = tool.Transform.Position;
        if (job != Job.Fetch) visit.Fetch(tool);
        visit.UntilCalm();
        worker.Transform.Position = wash.Transform.Position + new Vector3(job == Job.Fetch ? 4 : -2, 0, 1.5f);
        if (job == Job.Fetch) visit.Tap(tool);
        else visit.TapTrain();
        if (job == Job.Spray) play.WaitUntil(() => wash.waterGun.waterStream.IsActive);
        // While the worker scrubs, neither he nor the brush can be touched, so only the departing train interrupts him.
        if (job == Job.Scrub && interruption == Break.TrainLeaves) play.WaitUntil(() => !worker.IsTouchable);
        Assert.True(worker.IsBusy);

        if (interruption == Break.TrainLeaves) play.Leave().ComeBack();
        else
        {
            int pointerId = interruption == Break.WorkerTaken ? visit.PressWorker() : play.Press(tool.Name);
            play.Move(pointerId, Screen.Size * new Vector2(.25f, .75f)).Release(pointerId);
        }
        play.Wait(1);
        visit.UntilCalm();
        Assert.True(worker.IsTouchable && tool.IsTouchable);
        Assert.False(wash.waterGun.waterStream.IsActive || wash.chargeStation.IsCharging);
        if (job == Job.Fetch && interruption == Break.WorkerTaken) Assert.False(worker.IsHoldingProp);
        play.WaitUntil(() => !tool.IsAttached && Vector3.Distance(home, tool.Transform.Position) < .01f, atMost: 2);
        visit.Fetch(tool);
    }

    [Fact]
    public void Leaving_the_wash_puts_all_tools_back_and_keeps_only_the_mud()
    {
        var visit = new WashVisit(.1f, .6f);
        var play = visit.Play;
        var wash = visit.Wash;
        visit.Scrub(0);
        visit.Fetch(wash.brush);
        visit.PlugIn();
        int pointerId = play.Press(wash.waterGun.Name);
        play.Move(pointerId, PixelOver(0));
        float mud = MudOn(1);
        Assert.True(wash.chargeStation.IsCharging && mud > 0);

        play.Leave().Release(pointerId);
        Assert.All<WashTool>([wash.brush, wash.waterGun, wash.charger], tool => Assert.False(tool.IsAttached || tool.IsDragging));
        Assert.False(visit.IsBatteryShown || wash.waterGun.waterStream.IsActive || visit.IsConfettiFlying);

        play.ComeBack();
        Assert.Equal(mud, MudOn(1));
        AssertIsPointedAt(visit, wash.brush);
        visit.Scrub(1);
        visit.Rinse(1);
        play.WaitUntil(() => wash.AreAllRinsesComplete, atMost: 3);
    }

    [Fact]
    public void A_figure_cannot_take_a_tool_after_the_train_has_left()
    {
        var visit = new WashVisit(1);
        var play = visit.Play;
        var charger = visit.Wash.charger;
        visit.UntilCalm();
        visit.Worker.Transform.Position = charger.Transform.Position with { Y = 0 } + new Vector3(-2.5f, 0, 2);
        Train.AccelerateBackwards();
        play.WaitUntil(() => TheLine.ActiveTrainStation is null);
        // The camera moves with the train, so the drag has to be fast.
        int pointerId = play.Press(charger.Name);
        play.Move(pointerId, OnScreen(visit.Worker.HoseHoldPoint!.Transform.Position), seconds: .1f).Release(pointerId);
        Assert.False(charger.IsAttached);
        Train.Brake();
        play.Wait(3.5f);
        Train.FastForward();
        play.UntilParked();
        visit.PlugIn();
        Assert.True(charger.IsAttached);
    }

    [Theory]
    [InlineData(.2f)]
    [InlineData(2)]
    [InlineData(3.2f)]
    public void At_the_wash_a_clean_train_is_invited_to_charge_but_not_once_it_has_left(float delay)
    {
        var visit = new WashVisit(0, 0);
        visit.Play.Wait(delay).Leave();
        Assert.False(visit.IsBatteryShown);
        Assert.Equal(0, Train.sSpeed);
        visit.Play.ComeBack().WaitUntil(() => visit.IsBatteryShown, atMost: 3.1f);
    }

    [Fact]
    public void The_dog_muddies_a_clean_engine_even_if_the_train_left_before_it_could_shake_itself_once()
    {
        var visit = new WashVisit(0, 0);
        var play = visit.Play;
        var dog = visit.Wash.dogSpawnTimer.dogTottle.Object;
        visit.CallDog();
        play.Leave();
        Assert.False(dog.IsActive);
        Assert.Equal(0, MudOn(0));

        play.ComeBack().WaitUntil(() => dog.IsActive, atMost: 900).WaitUntil(() => !dog.IsActive);
        Assert.Equal((.5f, 0f), (MudOn(0), MudOn(1)));
        visit.CallDog();
        Assert.False(dog.IsActive);

        visit.Scrub(0);
        visit.Rinse(0);
        play.WaitUntil(() => visit.IsConfettiFlying, atMost: 3);
    }

    [Fact]
    public void The_worker_with_the_brush_waves_with_his_free_hand_and_scrubs_at_a_tap()
    {
        var visit = new WashVisit(1);
        visit.Fetch(visit.Wash.brush);
        var hand = visit.Worker.HoseHoldPoint!.Transform;
        float initialY = hand.Position.Y;
        visit.Play.WaitUntil(() => hand.Position.Y > initialY + .5f, atMost: 10);
        visit.TapWorker();
        visit.Play.WaitUntil(() => WashVisit.MudOn(0) < 1, atMost: 7);
    }

    [Fact]
    public void A_worker_whose_brush_is_taken_steps_back_from_the_train_and_returns_for_the_next_tool()
    {
        var visit = new WashVisit(1, 1, 1);
        visit.Fetch(visit.Wash.brush);
        var position = visit.Wash.workerStartPoint.Position;
        Assert.True(visit.Worker.Transform.Position.X > position.X + 1);
        visit.Scrub(2);
        Assert.Equal(position.X, visit.Worker.Transform.Position.X, .5f);

        visit.Fetch(visit.Wash.waterGun);
        int pointerId = visit.Play.Press(visit.Wash.waterGun.Name);
        visit.Play.Move(pointerId, PixelOver(0)).Release(pointerId).Wait(.5f);
        visit.Tap(visit.Wash.brush);
        visit.Play.WaitUntil(() => visit.Wash.brush.IsAttached, atMost: 8);
    }

    [Fact]
    public void The_worker_gets_off_the_train_to_fetch_a_tapped_tool()
    {
        var visit = new WashVisit(1);
        Scenes.FindAll<TrainTottleAttachPoint_TSG>().First(seat => seat.CanAttach(visit.Worker)).Attach(visit.Worker);
        visit.Play.Wait(3);
        visit.Fetch(visit.Wash.brush);
        Assert.True(visit.Worker is { IsAttached: false, IsHoldingBrush: true });
    }

    [Fact]
    public void A_worker_who_has_left_by_train_is_back_at_work_on_the_next_visit()
    {
        var visit = new WashVisit(1, 1, 1);
        var play = visit.Play;
        var worker = visit.Worker;
        var seat = Scenes.FindAll<TrainTottleAttachPoint_TSG>().First(seat => seat.CanAttach(worker));
        seat.Attach(worker);
        play.Leave().ComeBack().Wait(.1f);
        visit.UntilCalm();
        Assert.False(worker.IsAttached);

        // Leaves the worker at another station.
        play.Leave();
        var elsewhere = Scenes.FindAll<TrainStationController_TSG>().Find(station => station != visit.Wash);
        visit.Wash.RemoveTottle(worker);
        elsewhere?.AddTottle(worker);
        worker.Transform.Position -= new Vector3(500, 0, 0);
        play.ComeBack().Wait(.1f);
        visit.Fetch(visit.Wash.brush);
        Assert.DoesNotContain(worker, elsewhere?.trainStopTottles ?? []);
    }

    [Fact]
    public void The_cloths_are_pushed_by_the_passing_train_and_come_to_rest_afterwards()
    {
        var play = new WashVisit(1, 1, 1).Play;
        var cloth = play.Find<WashingStopController_TWSH>("Wash gate").cloths[2];
        float restX = cloth.Points[^1].X;
        Train.FastBackward();
        play.WaitUntil(() => cloth.Points[^1].X < restX - .7f, atMost: 3).WaitUntil(() => cloth.IsAsleep);
    }

    [Fact]
    public void Everything_at_the_wash_can_be_touched_in_a_narrow_window()
    {
        var visit = new WashVisit(1, 1, 1);
        var play = visit.Play;
        Screen.Resize(1024, 768);
        play.Wait(2);
        var signal = play.Find<Light_TWSH>("Signal");
        string[] names = ["Signal", "Bucket", "Bubble machine", "Wash cloth", "Cloths", "Shower", "Roller", "Puddle",
            "Fisher", "Splasher", "Washer", "Water gun", "Charger", "Charge station", "Brush"];
        foreach (string name in names) play.Tap(name);
        play.Tap("Bucket");
        Assert.True(visit.Wash.bucket.waterParticle.IsPlaying);
        Assert.Equal(signal.lightsOffTexture, signal.spriteRenderer!.Texture);
    }

    /// <summary>Asserts that a tool draws attention to itself with a hop and a sound.</summary>
    /// <param name="within">Timeout in seconds.</param>
    static void AssertIsPointedAt(WashVisit visit, WashTool tool, float within = 9)
    {
        float restY = tool.Transform.Position.Y;
        visit.Play.WaitUntil(() => tool.Transform.Position.Y > restY + .2f && Sound.IsPlaying(SFX.rem_mobbi_prompt_01), within).Wait(1);
    }
}
