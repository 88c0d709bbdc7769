using Mobbi.TrainSetGo;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Toybox.Activities.Tests;

public class ChargingTests
{
    readonly PlaySession play = WashBench.Open();
    readonly ChargeStation_TWSH station;
    int completed;

    public ChargingTests()
    {
        station = play.Find<ChargeStation_TWSH>("Charge station");
        station.OnChargingComplete += () => completed++;
        station.ToggleChargePanel(show: true, resetChargeLevel: true);
    }

    float Level => station.chargingProgressPanel!.animator!.GetFloat("chargeLevel");

    void Turn(int times)
    {
        for (int i = 0; i < times; i++)
        {
            station.Charge();
            play.Run(1.05f);
        }
    }

    [Fact]
    public void Sixteen_turns_fill_the_battery_for_good_until_it_is_reset()
    {
        Turn(15);
        Assert.Equal(0, completed);
        Turn(3);
        play.Run(6);
        Assert.Equal((1, 1f), (completed, Level));
        station.ToggleChargePanel(true, true);
        Turn(16);
        Assert.Equal(2, completed);
    }

    [Fact]
    public void Left_alone_it_drains_and_a_turn_goes_on_from_what_is_left()
    {
        Turn(8);
        play.Run(3.8f);
        Assert.Equal(.6f, Level, 3);
        play.Run(1);
        float left = Level;
        Assert.InRange(left, .25f, .55f);
        Turn(1);
        Assert.Equal(left + .05f, Level, 3);
        play.Run(8);
        Assert.Equal(.2f, Level, 3);
    }

    [Fact]
    public void Half_a_turn_that_cuts_a_step_short_leaves_no_hum_and_no_charge_behind()
    {
        Turn(2);
        station.Charge();
        play.Run(.3f);
        Assert.True(Sound.IsPlaying(SFX.tsg_charging_electric_loop));
        station.TapPrompt();
        play.Run(7);
        Assert.False(Sound.IsPlaying(SFX.tsg_charging_electric_loop));
        Assert.Equal(.2f, Level, 3);
    }

    [Fact]
    public void Leaving_in_the_last_turn_empties_it_and_completes_nothing()
    {
        Turn(15);
        station.Charge();
        station.ToggleChargePanel(show: false, resetChargeLevel: true);
        play.Run(2);
        Assert.False(station.IsChargePanelShown || Sound.IsPlaying(SFX.tsg_charging_electric_loop));
        station.ToggleChargePanel(show: true, resetChargeLevel: false);
        Assert.Equal((0, .2f), (completed, Level));
    }

    [Fact]
    public void Showing_the_panel_while_it_shrinks_brings_it_back_whole()
    {
        station.ToggleChargePanel(false, false);
        play.Run(.25f);
        station.ToggleChargePanel(true, false);
        play.Run(1);
        Assert.True(station.IsChargePanelShown);
        Assert.Equal(Vector3.One, station.chargingProgressPanel!.Transform.LocalScale);
    }
}
