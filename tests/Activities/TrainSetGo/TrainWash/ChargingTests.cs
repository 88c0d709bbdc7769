using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo.Tests;

public class ChargingTests
{
    const float InitialCharge = .2f;
    const float ChargePerTurn = .05f;
    const int TurnsUntilFull = 16;

    /// <summary>Delay after the last turn of the rotor before the battery starts to drain, in seconds.</summary>
    const float DrainDelay = 4;

    /// <summary>Maximum time for a full battery to drain, in seconds.</summary>
    const float DrainTime = 8;

    readonly PlaySession play = WashTestScene.Open();
    readonly ChargeStation_TWSH station;
    int completions;

    public ChargingTests()
    {
        station = play.Find<ChargeStation_TWSH>("Charge station");
        station.OnChargingComplete += () => completions++;
        station.ToggleChargePanel(show: true, resetChargeLevel: true);
    }

    float ChargeLevel => station.chargingProgressPanel!.animator!.GetFloat("chargeLevel");

    void TurnRotor(int times)
    {
        for (int i = 0; i < times; i++)
        {
            station.Charge();
            play.Wait(1.05f);
        }
    }

    [Fact]
    public void Sixteen_turns_charge_the_battery_which_then_stays_full_until_it_is_reset()
    {
        TurnRotor(TurnsUntilFull - 1);
        Assert.Equal(0, completions);
        TurnRotor(3);
        play.Wait(6);
        Assert.Equal(1, completions);
        Assert.Equal(1, ChargeLevel);
        station.ToggleChargePanel(show: true, resetChargeLevel: true);
        TurnRotor(TurnsUntilFull);

        Assert.Equal(2, completions);
    }

    [Fact]
    public void Quick_taps_charge_the_battery_faster_than_slow_ones()
    {
        const int Taps = 10;
        const float Interval = .3f;
        for (int i = 0; i < Taps; i++)
        {
            station.Charge();
            play.Wait(Interval);
        }

        float chargeWithSlowTaps = Taps * Interval * ChargePerTurn;
        Assert.True(ChargeLevel - InitialCharge > 1.5f * chargeWithSlowTaps);
    }

    [Fact]
    public void The_battery_drains_after_a_pause_and_the_next_turn_adds_to_the_remaining_charge()
    {
        const int Turns = 8;
        TurnRotor(Turns);
        play.Wait(DrainDelay - .2f);
        Assert.Equal(InitialCharge + Turns * ChargePerTurn, ChargeLevel, 3);
        play.Wait(1);
        float remaining = ChargeLevel;
        Assert.InRange(remaining, .25f, .55f);
        TurnRotor(1);
        Assert.Equal(remaining + ChargePerTurn, ChargeLevel, 3);
        play.Wait(DrainTime);

        Assert.Equal(InitialCharge, ChargeLevel, 3);
    }

    [Fact]
    public void An_interrupted_turn_leaves_neither_sound_nor_charge_behind()
    {
        TurnRotor(2);
        station.Charge();
        play.Wait(.3f);
        Assert.True(Sound.IsPlaying(SFX.tsg_charging_electric_loop));
        station.TapPrompt();
        play.Wait(7);

        Assert.False(Sound.IsPlaying(SFX.tsg_charging_electric_loop));
        Assert.Equal(InitialCharge, ChargeLevel, 3);
    }

    [Fact]
    public void Leaving_during_the_last_turn_resets_the_battery_without_completing_it()
    {
        TurnRotor(TurnsUntilFull - 1);
        station.Charge();
        station.ToggleChargePanel(show: false, resetChargeLevel: true);
        play.Wait(2);
        Assert.False(station.IsChargePanelShown);
        Assert.False(Sound.IsPlaying(SFX.tsg_charging_electric_loop));
        station.ToggleChargePanel(show: true, resetChargeLevel: false);

        Assert.Equal(0, completions);
        Assert.Equal(InitialCharge, ChargeLevel);
    }

    [Fact]
    public void Showing_the_panel_while_it_shrinks_restores_its_full_size()
    {
        station.ToggleChargePanel(show: false, resetChargeLevel: false);
        play.Wait(.25f);
        station.ToggleChargePanel(show: true, resetChargeLevel: false);
        play.Wait(1);

        Assert.True(station.IsChargePanelShown);
        Assert.Equal(Vector3.One, station.chargingProgressPanel!.Transform.LocalScale);
    }

    [Fact]
    public void Resetting_the_charge_does_not_make_the_visible_panel_disappear()
    {
        play.Wait(1);

        station.ToggleChargePanel(show: true, resetChargeLevel: true);

        Assert.Equal(Vector3.One, station.chargingProgressPanel!.Transform.LocalScale);
    }
}
