using static Mobbi.TrainSetGo.Audio_TrainSetGo;
using static Mobbi.TrainSetGo.Tests.TrainRide;
using static Mobbi.TrainSetGo.Tests.WashPlaythrough;

namespace Mobbi.TrainSetGo.Tests;

/// <summary>Tests for the steps of washing and charging the train, from the first scrub to the full battery.</summary>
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
    public void A_journey_that_starts_at_the_wash_begins_with_a_muddy_train()
    {
        var play = OpenTrainSet(place: "Wash").WaitUntilParked().Wait(4);

        Assert.False(play.Find<SceneController_TWSH>("Train wash").chargeStation.IsChargePanelShown);
        Assert.All(Train.MudControllers.SelectMany(static mud => mud.cartMeshRenderers),
            static part => Assert.True(part.Properties.GetFloat(Surface.DirtAmount) > .5f));
    }

    [Fact]
    public void Scrubbing_creates_a_limited_amount_of_suds()
    {
        var play = OpenTrainSet(place: "Wash").WaitUntilParked().Wait(4);
        var brush = play.Find<SceneController_TWSH>("Train wash").brush;

        for (int cart = 0; cart < 3; cart++) brush.CleanWithTottle(cart);
        play.Wait(6);

        Assert.InRange(Train.GetAllInChildren<ParticleSystem>().Sum(static suds => suds.Count), 150, 260);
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
    public void The_cloths_are_pushed_by_the_passing_train_and_come_to_rest_afterwards()
    {
        var play = new WashPlaythrough(mud: [1, 1, 1]).Play;
        var cloth = play.Find<WashingStopController_TWSH>("Wash gate").cloths[2];
        float restX = cloth.Points[^1].X;
        Train.FastBackward();
        play.WaitUntil(() => cloth.Points[^1].X < restX - .7f, timeout: 3).WaitUntil(() => cloth.IsAsleep);
    }

    /// <summary>Asserts that a tool of the train wash prompts the player with a hop and a sound.</summary>
    /// <param name="within">Timeout in seconds.</param>
    static void AssertIsPointedAt(WashPlaythrough playthrough, WashTool tool, float within = 9)
    {
        float restY = tool.Transform.Position.Y;
        playthrough.Play.WaitUntil(() => tool.Transform.Position.Y > restY + .2f && Sound.IsPlaying(SFX.rem_mobbi_prompt_01), within)
            .Wait(1);
    }
}
