using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Wind turbine that charges the train's battery a little with each turn. Unless the battery is full, the charge soon drains again.
/// </summary>
public class ChargeStation_TWSH : AbstractTappable
{
    const float chargeAmount = .05f;
    const float minChargeLevel = .2f;
    const float maxChargeLevel = 1;
    const float FullThreshold = .99f;
    const float TurnSeconds = 1;
    const float ChargeHoldSeconds = 4;

    public ChargingProgressPanel_TWSH chargingProgressPanel = null!;

    public Charger_TWSH charger = null!;

    /// <summary>Rotor of the wind turbine. Turns about its z axis.</summary>
    public Transform fan = null!;

    float currentChargeLevel = minChargeLevel;
    Coroutine? spinning;

    /// <summary>Raised when the train's battery becomes full.</summary>
    public event Action? OnChargingComplete;

    public bool IsChargePanelShown => chargingProgressPanel.Object.IsActive;

    /// <summary>Whether the charger is plugged into the train.</summary>
    public bool IsCharging
    {
        get;
        private set
        {
            field = value;
            chargingProgressPanel.SetChargingActive(value);
        }
    }

    public bool IsFull => currentChargeLevel == maxChargeLevel;

    /// <summary>Shows or hides the battery panel above the engine.</summary>
    /// <param name="resetChargeLevel">Whether to reset the battery to its minimum charge.</param>
    public void ToggleChargePanel(bool show, bool resetChargeLevel)
    {
        if (resetChargeLevel)
        {
            // Stops the current turn of the rotor, which would restore the old charge level.
            spinning?.Stop();
            StopSound(SFX.tsg_charging_electric_loop);
            ChangeCharge(minChargeLevel);
        }
        if (show)
        {
            PlaySound(SFX.tsg_sfc_mcc_charging_battery_low);
            chargingProgressPanel.Show();
            return;
        }
        StopCharging();
        chargingProgressPanel.Hide();
    }

    void ChangeCharge(float level)
    {
        bool wasFull = IsFull;
        currentChargeLevel = level < FullThreshold ? level : maxChargeLevel;
        chargingProgressPanel.SetChargeLevel(currentChargeLevel);
        if (!wasFull && IsFull) CompleteCharging();
    }

    void CompleteCharging()
    {
        StopSound(SFX.tsg_charging_electric_loop);
        PlaySound(SFX.tsg_sfc_mcc_charging_done);
        OnChargingComplete?.Invoke();
    }

    public void StartCharging()
    {
        IsCharging = true;
        Charge();
    }

    public void StopCharging() => IsCharging = false;

    /// <summary>Turns the rotor once, and adds a little charge to the battery.</summary>
    public void Charge() => Spin(360, IncreaseCharge());

    void Spin(float rotationAmount, IEnumerator<Wait> meanwhile)
    {
        Sound.Restart(SFX.tsg_windturbine_spin, Transform);
        Tweening.Kill(fan);
        fan.SpinBy(new(0, 0, rotationAmount), TurnSeconds).WithEase(Ease.OutSine);
        Restart(ref spinning, meanwhile);
    }

    IEnumerator<Wait> IncreaseCharge()
    {
        float level = currentChargeLevel;
        PlaySound(level <= minChargeLevel ? SFX.tsg_sfc_mcc_charging_rising : SFX.tsg_charging_electric_loop);
        // Most of the charge is added at the beginning of a turn, so that quick taps fill the battery faster.
        yield return Over(TurnSeconds, progress => ChangeCharge(level + chargeAmount * Easing.Quadratic.Out(progress)));
        yield return Wait.For(DrainCharge());
    }

    // Drains the battery after a short pause. The next turn of the rotor continues from the remaining charge.
    IEnumerator<Wait> DrainCharge()
    {
        StopSound(SFX.tsg_charging_electric_loop);
        yield return Wait.Seconds(ChargeHoldSeconds);
        if (IsFull) yield break;
        float level = currentChargeLevel;
        float drainSeconds = 1 + 4 * (level - minChargeLevel) / (maxChargeLevel - minChargeLevel);
        yield return Over(drainSeconds, progress => ChangeCharge(float.Lerp(level, minChargeLevel, Easing.Quadratic.Out(progress))));
    }

    /// <summary>Gives the rotor half a turn without charging, as a prompt for the player.</summary>
    public void TapPrompt() => Spin(180, DrainCharge());

    // Empty, because the controller of the train wash handles taps. It knows whether the charger is connected.
    protected override void HandleTap() { }
}
