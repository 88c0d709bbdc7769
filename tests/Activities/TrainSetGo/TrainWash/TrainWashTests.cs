using Mobbi.TrainSetGo;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;
using static Toybox.Activities.Tests.TrainRide;
using static Toybox.Activities.Tests.WashPlaythrough;

namespace Toybox.Activities.Tests;

public class TrainWashTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void A_muddy_train_can_be_scrubbed_rinsed_and_charged_by_dragging_the_tools(int carts)
    {
        var playthrough = new WashPlaythrough(mud: [.. Enumerable.Repeat(.3f, carts)]);
        var play = playthrough.Play;
        var wash = playthrough.Wash;
        AssertIsPointedAt(playthrough, wash.brush);

        // Water does not remove mud.
        playthrough.Rinse(0);
        Assert.Equal(.3f, GetMud(0));

        for (int cart = 0; cart < carts; cart++)
        {
            playthrough.Scrub(cart);
            Assert.True(wash.bubbleBurstParticles[cart].IsPlaying);
        }
        Assert.True(wash.AreAllSudsComplete);
        play.Wait(3);
        AssertIsPointedAt(playthrough, wash.waterGun);
        Assert.False(playthrough.IsConfettiFlying);

        for (int cart = 0; cart < carts; cart++) playthrough.Rinse(cart);
        play.WaitUntil(() => playthrough.IsConfettiFlying, timeout: 3).WaitUntil(() => playthrough.IsBatteryShown, timeout: 4).Wait(3);
        AssertIsPointedAt(playthrough, wash.charger);

        playthrough.PlugIn();
        Assert.True(wash.chargeStation.IsCharging);
        playthrough.Charge();
        Assert.True(playthrough.IsConfettiFlying);
        play.Wait(3);
        Assert.False(playthrough.IsBatteryShown);
        Assert.False(wash.charger.IsAttached);
        Assert.Equal(wash, MainScene.ActiveTrainStation);
    }

    [Fact]
    public void A_touch_slightly_beside_a_tool_takes_the_tool_and_not_the_train_behind_it()
    {
        var play = new WashPlaythrough(mud: [1, 1, 1]).Play;
        var (nearestTool, miss) = FindMissBesideTool();
        float parkedPosition = Train.sSplinePosition;
        play.Touch(miss).MoveTo(miss + new Vector2(300, 100), seconds: 1);

        Assert.True(nearestTool.IsDragging);
        Assert.Equal(parkedPosition, Train.sSplinePosition);
    }

    // Searches ever larger circles around each tool for a pixel that shows the train, and returns the first one with its tool.
    static (WashTool Tool, Vector2 Pixel) FindMissBesideTool()
    {
        const int RadiusStep = 8;
        const int MaxRadius = 96;
        foreach (var tool in Scenes.FindAll<WashTool>())
        {
            var centre = OnScreen(tool.Transform.Position + Vector3.UnitY);
            for (int radius = RadiusStep; radius <= MaxRadius; radius += RadiusStep)
            {
                foreach (var direction in Angle.Directions(16))
                {
                    var pixel = centre + radius * direction;
                    if (IsTrainAt(pixel)) return (tool, pixel);
                }
            }
        }
        throw new InvalidOperationException("No tool is in front of the train.");
    }

    static bool IsTrainAt(Vector2 pixel) =>
        Pointers.FindHits(pixel) is [var top, ..] && Pointers.FindListener<IDragListener>(top.Object) == Train.Object;

    [Fact]
    public void The_worker_washes_and_charges_the_train_when_the_player_only_taps()
    {
        var playthrough = new WashPlaythrough(mud: [.25f, .1f, .1f]);

        ScrubWithWorker(playthrough);
        Assert.True(playthrough.Wash.AreAllSudsComplete);

        RinseWithWorker(playthrough);
        Assert.True(playthrough.Wash.AreAllRinsesComplete);

        PlugInWithWorker(playthrough);
        playthrough.Charge();
        Assert.True(playthrough.IsConfettiFlying);
    }

    // Makes the worker scrub all carts. The first cart needs two scrubs, and each of the others needs one.
    static void ScrubWithWorker(WashPlaythrough playthrough)
    {
        playthrough.Fetch(playthrough.Wash.brush);
        for (int scrub = 0; scrub < 4; scrub++)
        {
            Assert.False(playthrough.Wash.AreAllSudsComplete);
            if (scrub % 2 == 0) playthrough.TapTrain();
            else playthrough.TapWorker();
            playthrough.WaitForWorker();
        }
    }

    static void RinseWithWorker(WashPlaythrough playthrough)
    {
        playthrough.Fetch(playthrough.Wash.waterGun);
        Assert.False(playthrough.Wash.brush.IsAttached);
        for (int cart = 0; cart < 3; cart++)
        {
            playthrough.TapTrain();
            playthrough.WaitForWorker();
            playthrough.Play.Wait(3);
            playthrough.WaitForWorker();
        }
    }

    static void PlugInWithWorker(WashPlaythrough playthrough)
    {
        var station = playthrough.Wash.chargeStation;
        playthrough.Play.WaitUntil(() => playthrough.IsBatteryShown).Wait(2);
        playthrough.WaitForWorker();
        playthrough.Tap(station);
        playthrough.Play.WaitUntil(() => playthrough.Worker.IsHoldingCharger);
        playthrough.WaitForWorker();
        playthrough.TapWorker();
        playthrough.Play.WaitUntil(() => station.IsCharging);
    }

    [Fact]
    public void After_charging_first_the_brush_is_suggested_and_the_battery_stays_charged()
    {
        var playthrough = new WashPlaythrough(mud: [.2f]);
        playthrough.PlugIn();
        Assert.True(playthrough.IsBatteryShown);
        playthrough.Charge();
        AssertIsPointedAt(playthrough, playthrough.Wash.brush, within: 2);
        playthrough.Scrub(0);
        playthrough.Rinse(0);
        playthrough.Play.Wait(8);

        Assert.True(playthrough.Wash.AreAllRinsesComplete);
        Assert.False(playthrough.IsBatteryShown);
    }

    [Fact]
    public void The_water_runs_while_its_holder_is_pressed_and_continues_when_the_gun_is_dragged_away()
    {
        var playthrough = new WashPlaythrough(mud: [.5f]);
        var play = playthrough.Play;
        var gun = playthrough.Wash.waterGun;
        playthrough.Fetch(gun);
        var finger = playthrough.TouchWorker();
        play.WaitUntil(() => gun.waterStream.IsActive).Wait(3);
        Assert.True(gun.waterStream.IsActive);
        finger.Lift().Wait(.1f);
        Assert.False(gun.waterStream.IsActive);
        Assert.False(Sound.IsPlaying(SFX.tsg_water_hose_spraycar_loop));

        finger = playthrough.TouchWorker();
        play.WaitUntil(() => gun.waterStream.IsActive);
        var otherFinger = play.Touch(gun.Name).MoveTo(Screen.Size / 2);
        finger.Lift().Wait(1);
        Assert.True(gun.waterStream.IsActive);
        Assert.True(!gun.IsAttached);
        otherFinger.Lift().Wait(1);
        Assert.False(gun.waterStream.IsActive);
    }

    [Fact]
    public void The_worker_also_sprays_when_the_gun_is_pressed_and_keeps_clear_of_other_figures()
    {
        var playthrough = new WashPlaythrough(mud: [1, 1, 1]);
        var play = playthrough.Play;
        var gun = playthrough.Wash.waterGun;
        var worker = playthrough.Worker;
        var bystander = play.Find("Splasher").Transform;
        bystander.Position = (Train.Transform.Position with { Y = 0 }) + new Vector3(1.7f, 0, -4.2f);
        playthrough.Fetch(gun);
        var finger = play.Touch(gun.Name);
        play.WaitUntil(() => gun.waterStream.IsActive).Wait(2);
        Assert.True(gun.waterStream.IsActive);
        Assert.True(Vector3.Distance(bystander.Position, worker.Transform.Position) > 1.3f);
        Assert.InRange(Vector3.Distance(Train.Transform.Position with { Y = 0 }, worker.Transform.Position), 4, 4.9f);
        finger.Lift().Wait(.1f);

        Assert.False(gun.waterStream.IsActive);
    }

    [Fact]
    public void A_journey_that_starts_at_the_wash_begins_muddy_and_scrubbing_creates_a_limited_amount_of_suds()
    {
        var play = OpenTrainSet(place: "Wash").WaitUntilParked().Wait(4);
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
        var playthrough = new WashPlaythrough(mud: [1]);
        Screen.Resize(width, height);
        playthrough.Play.Wait(2);
        foreach (var direction in Angle.Directions(16))
            playthrough.Play.Tap(playthrough.Wash.chargeStation.fan!.Position
                + new Vector3(direction * ChargeShapes.RotorRadius * 1.6f, 0));
        playthrough.Play.Wait(3);

        Assert.Equal(playthrough.Wash, MainScene.ActiveTrainStation);
    }

    [Fact]
    public void Dragging_a_brush_that_is_in_use_does_not_move_the_train()
    {
        var playthrough = new WashPlaythrough(mud: [1, 1, 1]);
        var play = playthrough.Play;
        var worker = playthrough.Worker;
        playthrough.Fetch(playthrough.Wash.brush);
        playthrough.TapTrain();
        play.WaitUntil(() => !worker.IsTouchable);
        float parkedPosition = Train.sSplinePosition;
        play.Touch(playthrough.Wash.brush.Name).MoveTo(Screen.Size / 2, seconds: .5f).Lift().Wait(1);

        Assert.Equal(parkedPosition, Train.sSplinePosition);
        Assert.Equal(playthrough.Wash, MainScene.ActiveTrainStation);
    }

    public enum Job { Fetch, Scrub, Spray, Plug }

    public enum Interruption { WorkerTaken, ToolTaken, TrainLeaves }

    // Test cases: all combinations of job and interruption, except taking the water gun while it sprays, which has its own test.
    public static IEnumerable<TheoryDataRow<Job, Interruption>> InterruptedJobs =>
        from job in Enum.GetValues<Job>()
        from interruption in Enum.GetValues<Interruption>()
        where (job, interruption) != (Job.Spray, Interruption.ToolTaken)
        select new TheoryDataRow<Job, Interruption>(job, interruption);

    [Theory]
    [MemberData(nameof(InterruptedJobs))]
    public void After_an_interrupted_job_the_worker_and_the_tool_are_ready_for_the_next(Job job, Interruption interruption)
    {
        var playthrough = new WashPlaythrough(mud: [1, 1, 1]);
        var play = playthrough.Play;
        var wash = playthrough.Wash;
        var worker = playthrough.Worker;
        WashTool tool = job switch { Job.Spray => wash.waterGun, Job.Plug => wash.charger, _ => wash.brush };
        var home = tool.Transform.Position;
        StartJob(playthrough, job, tool);
        // While the worker scrubs, neither he nor the brush can be touched, so only the departure of the train can interrupt him.
        if (job == Job.Scrub && interruption == Interruption.TrainLeaves) play.WaitUntil(() => !worker.IsTouchable);
        Assert.True(worker.IsBusy);

        Interrupt(playthrough, tool, interruption);
        play.Wait(1);
        playthrough.WaitForWorker();

        Assert.True(worker.IsTouchable);
        Assert.True(tool.IsTouchable);
        Assert.False(wash.waterGun.waterStream.IsActive);
        Assert.False(wash.chargeStation.IsCharging);
        bool isFetchingCancelled = job == Job.Fetch && interruption == Interruption.WorkerTaken;
        if (isFetchingCancelled) Assert.False(worker.IsHoldingProp);
        play.WaitUntil(() => !tool.IsAttached && Vector3.Distance(home, tool.Transform.Position) < .01f, timeout: 2);
        playthrough.Fetch(tool);
    }

    static void StartJob(WashPlaythrough playthrough, Job job, WashTool tool)
    {
        if (job == Job.Fetch)
        {
            StartFetching(playthrough, tool);
            return;
        }
        StartUsing(playthrough, tool);
        if (job == Job.Spray) playthrough.Play.WaitUntil(() => playthrough.Wash.waterGun.waterStream.IsActive);
    }

    static void StartFetching(WashPlaythrough playthrough, WashTool tool)
    {
        playthrough.WaitForWorker();
        playthrough.Worker.Transform.Position = playthrough.Wash.Transform.Position + new Vector3(4, 0, 1.5f);
        playthrough.Tap(tool);
    }

    static void StartUsing(WashPlaythrough playthrough, WashTool tool)
    {
        playthrough.Fetch(tool);
        playthrough.WaitForWorker();
        playthrough.Worker.Transform.Position = playthrough.Wash.Transform.Position + new Vector3(-2, 0, 1.5f);
        playthrough.TapTrain();
    }

    static void Interrupt(WashPlaythrough playthrough, WashTool tool, Interruption interruption)
    {
        if (interruption == Interruption.TrainLeaves)
        {
            playthrough.Play.LeaveStation().ReturnToStation();
            return;
        }
        var finger = interruption == Interruption.WorkerTaken ? playthrough.TouchWorker() : playthrough.Play.Touch(tool.Name);
        finger.MoveTo(Screen.Size * new Vector2(.25f, .75f)).Lift();
    }

    [Fact]
    public void Leaving_the_wash_puts_all_tools_back_and_keeps_only_the_mud()
    {
        var playthrough = new WashPlaythrough(mud: [.1f, .6f]);
        var play = playthrough.Play;
        var wash = playthrough.Wash;
        playthrough.Scrub(0);
        playthrough.Fetch(wash.brush);
        playthrough.PlugIn();
        var finger = play.Touch(wash.waterGun.Name).MoveTo(PixelOver(0));
        float mud = GetMud(1);
        Assert.True(wash.chargeStation.IsCharging);
        Assert.True(mud > 0);

        play.LeaveStation();
        finger.Lift();
        Assert.All<WashTool>([wash.brush, wash.waterGun, wash.charger], tool => Assert.False(tool.IsAttached || tool.IsDragging));
        Assert.False(playthrough.IsBatteryShown);
        Assert.False(wash.waterGun.waterStream.IsActive);
        Assert.False(playthrough.IsConfettiFlying);

        play.ReturnToStation();
        Assert.Equal(mud, GetMud(1));
        AssertIsPointedAt(playthrough, wash.brush);
        playthrough.Scrub(1);
        playthrough.Rinse(1);
        play.WaitUntil(() => wash.AreAllRinsesComplete, timeout: 3);
    }

    [Fact]
    public void A_figure_cannot_take_a_tool_after_the_train_has_left()
    {
        var playthrough = new WashPlaythrough(mud: [1]);
        var play = playthrough.Play;
        var charger = playthrough.Wash.charger;
        playthrough.WaitForWorker();
        playthrough.Worker.Transform.Position = charger.Transform.Position with { Y = 0 } + new Vector3(-2.5f, 0, 2);
        Train.AccelerateBackwards();
        play.WaitUntil(() => MainScene.ActiveTrainStation is null);
        // The camera moves with the train, so the drag has to be fast.
        play.Touch(charger.Name).MoveTo(playthrough.Worker.HoseHoldPoint!.Transform.Position, seconds: .1f).Lift();
        Assert.False(charger.IsAttached);
        Train.Brake();
        play.Wait(3.5f);
        Train.FastForward();
        play.WaitUntilParked();
        playthrough.PlugIn();

        Assert.True(charger.IsAttached);
    }

    [Theory]
    [InlineData(.2f)]
    [InlineData(2)]
    [InlineData(3.2f)]
    public void At_the_wash_a_clean_train_is_invited_to_charge_but_not_once_it_has_left(float delay)
    {
        var playthrough = new WashPlaythrough(mud: [0, 0]);
        playthrough.Play.Wait(delay).LeaveStation();
        Assert.False(playthrough.IsBatteryShown);
        Assert.Equal(0, Train.sSpeed);
        playthrough.Play.ReturnToStation().WaitUntil(() => playthrough.IsBatteryShown, timeout: 3.1f);
    }

    [Fact]
    public void The_dog_muddies_a_clean_engine_even_if_the_train_left_before_it_could_shake_itself_once()
    {
        var playthrough = new WashPlaythrough(mud: [0, 0]);
        var play = playthrough.Play;
        var dog = playthrough.Wash.dogSpawnTimer.dogTottle.Object;
        playthrough.CallDog();
        play.LeaveStation();
        Assert.False(dog.IsActive);
        Assert.Equal(0, GetMud(0));

        play.ReturnToStation().WaitUntil(() => dog.IsActive, timeout: 900).WaitUntil(() => !dog.IsActive);
        Assert.Equal(.5f, GetMud(0));
        Assert.Equal(0, GetMud(1));
        AssertDogStaysAway(playthrough);
    }

    // The dog only comes to a clean train.
    static void AssertDogStaysAway(WashPlaythrough playthrough)
    {
        playthrough.CallDog();
        Assert.False(playthrough.Wash.dogSpawnTimer.dogTottle.Object.IsActive);
    }

    [Fact]
    public void The_mud_of_the_dog_can_be_washed_off()
    {
        var playthrough = new WashPlaythrough(mud: [0, 0]);
        var dog = playthrough.Wash.dogSpawnTimer.dogTottle.Object;
        playthrough.CallDog();
        playthrough.Play.WaitUntil(() => !dog.IsActive);

        playthrough.Scrub(0);
        playthrough.Rinse(0);
        playthrough.Play.WaitUntil(() => playthrough.IsConfettiFlying, timeout: 3);
    }

    [Fact]
    public void The_worker_with_the_brush_waves_with_his_free_hand_and_scrubs_at_a_tap()
    {
        var playthrough = new WashPlaythrough(mud: [1]);
        playthrough.Fetch(playthrough.Wash.brush);
        var hand = playthrough.Worker.HoseHoldPoint!.Transform;
        float initialY = hand.Position.Y;
        playthrough.Play.WaitUntil(() => hand.Position.Y > initialY + .5f, timeout: 10);
        playthrough.TapWorker();
        playthrough.Play.WaitUntil(() => GetMud(0) < 1, timeout: 7);
    }

    [Fact]
    public void A_worker_whose_brush_is_taken_steps_back_from_the_train_and_returns_for_the_next_tool()
    {
        var playthrough = new WashPlaythrough(mud: [1, 1, 1]);
        playthrough.Fetch(playthrough.Wash.brush);
        var position = playthrough.Wash.workerStartPoint.Position;
        Assert.True(playthrough.Worker.Transform.Position.X > position.X + 1);
        playthrough.Scrub(2);
        Assert.Equal(position.X, playthrough.Worker.Transform.Position.X, .5f);

        playthrough.Fetch(playthrough.Wash.waterGun);
        playthrough.Play.Touch(playthrough.Wash.waterGun.Name).MoveTo(PixelOver(0)).Lift().Wait(.5f);
        playthrough.Tap(playthrough.Wash.brush);
        playthrough.Play.WaitUntil(() => playthrough.Wash.brush.IsAttached, timeout: 8);
    }

    [Fact]
    public void The_worker_gets_off_the_train_to_fetch_a_tapped_tool()
    {
        var playthrough = new WashPlaythrough(mud: [1]);
        Scenes.FindAll<TrainTottleAttachPoint_TSG>().First(seat => seat.CanAttach(playthrough.Worker)).Attach(playthrough.Worker);
        playthrough.Play.Wait(3);
        playthrough.Fetch(playthrough.Wash.brush);

        Assert.True(playthrough.Worker is { IsAttached: false, IsHoldingBrush: true });
    }

    [Fact]
    public void A_worker_who_has_left_by_train_is_back_at_work_on_the_next_visit()
    {
        var playthrough = new WashPlaythrough(mud: [1, 1, 1]);
        var play = playthrough.Play;
        var worker = playthrough.Worker;
        var seat = Scenes.FindAll<TrainTottleAttachPoint_TSG>().First(seat => seat.CanAttach(worker));
        seat.Attach(worker);
        play.LeaveStation().ReturnToStation().Wait(.1f);
        playthrough.WaitForWorker();
        Assert.False(worker.IsAttached);

        // Leaves the worker at another station.
        play.LeaveStation();
        var elsewhere = Scenes.FindAll<TrainStationController_TSG>().Find(station => station != playthrough.Wash);
        playthrough.Wash.RemoveTottle(worker);
        elsewhere?.AddTottle(worker);
        worker.Transform.Position -= new Vector3(500, 0, 0);
        play.ReturnToStation().Wait(.1f);
        playthrough.Fetch(playthrough.Wash.brush);
        Assert.DoesNotContain(worker, elsewhere?.trainStopTottles ?? []);
    }

    [Fact]
    public void The_cloths_are_pushed_by_the_passing_train_and_come_to_rest_afterwards()
    {
        var play = new WashPlaythrough(mud: [1, 1, 1]).Play;
        var cloth = play.Find<WashingStopController_TWSH>("Wash gate").cloths[2];
        float restX = cloth.Points[^1].X;
        Train.FastBackward();
        play.WaitUntil(() => cloth.Points[^1].X < restX - .7f, timeout: 3).WaitUntil(() => cloth.IsAsleep);
    }

    [Fact]
    public void Everything_at_the_wash_can_be_touched_in_a_narrow_window()
    {
        var playthrough = new WashPlaythrough(mud: [1, 1, 1]);
        var play = playthrough.Play;
        Screen.Resize(width: 1024, height: 768);
        play.Wait(2);
        var signal = play.Find<Light_TWSH>("Signal");
        string[] names = ["Signal", "Bucket", "Bubble machine", "Wash cloth", "Cloths", "Shower", "Roller", "Puddle",
            "Fisher", "Splasher", "Washer", "Water gun", "Charger", "Charge station", "Brush"];
        foreach (string name in names) play.Tap(name);
        play.Tap("Bucket");

        Assert.True(playthrough.Wash.bucket.waterParticle.IsPlaying);
        Assert.Equal(signal.lightsOffTexture, signal.spriteRenderer!.Texture);
    }

    /// <summary>Asserts that a tool of the train wash draws attention to itself with a hop and a sound.</summary>
    /// <param name="within">Timeout in seconds.</param>
    static void AssertIsPointedAt(WashPlaythrough playthrough, WashTool tool, float within = 9)
    {
        float restY = tool.Transform.Position.Y;
        playthrough.Play.WaitUntil(() => tool.Transform.Position.Y > restY + .2f && Sound.IsPlaying(SFX.rem_mobbi_prompt_01), within)
            .Wait(1);
    }
}
