using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>
/// A wind turbine. Each turn adds a little charge to the train's battery. The charge runs out again, unless the battery is full.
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

    /// <summary>Rotor, which turns about its own z axis.</summary>
    public Transform fan = null!;

    Coroutine? spinning;

    /// <summary>Raised when the battery is full, once per charge.</summary>
    public event Action? OnChargingComplete;

    public bool IsChargePanelShown => chargingProgressPanel.Object.IsActive;

    /// <summary>Whether the plug is connected.</summary>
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

    float currentChargeLevel
    {
        get;
        set
        {
            bool wasFull = IsFull;
            field = value < FullThreshold ? value : maxChargeLevel;
            chargingProgressPanel.SetChargeLevel(field);
            if (wasFull || !IsFull) return;
            StopSound(SFX.tsg_charging_electric_loop);
            PlaySound(SFX.tsg_sfc_mcc_charging_done);
            OnChargingComplete?.Invoke();
        }
    } = minChargeLevel;

    /// <summary>Shows or hides the battery panel.</summary>
    /// <param name="resetChargeLevel">Whether the battery is reset to its lowest level.</param>
    public void ToggleChargePanel(bool show, bool resetChargeLevel)
    {
        if (resetChargeLevel)
        {
            // The current turn of the rotor would otherwise restore the old level.
            spinning?.Stop();
            StopSound(SFX.tsg_charging_electric_loop);
            currentChargeLevel = minChargeLevel;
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

    public void StartCharging()
    {
        IsCharging = true;
        Charge();
    }

    public void StopCharging() => IsCharging = false;

    /// <summary>Turns the rotor once and adds a little charge.</summary>
    public void Charge() => Spin(360, ChargeStep());

    /// <summary>Gives the rotor half a turn without charging, as a prompt for the player.</summary>
    public void TapPrompt() => Spin(180, Drain());

    // The controller of the wash handles the tap, because it knows whether the plug is connected.
    protected override void HandleTap() { }

    void Spin(float rotationAmount, IEnumerator<Wait> meanwhile)
    {
        Sound.Restart(SFX.tsg_windturbine_spin, Transform);
        Tweening.Kill(fan);
        fan.SpinBy(new(0, 0, rotationAmount), TurnSeconds).Eased(Ease.OutSine);
        Restart(ref spinning, meanwhile);
    }

    IEnumerator<Wait> ChargeStep()
    {
        float level = currentChargeLevel;
        PlaySound(level <= minChargeLevel ? SFX.tsg_sfc_mcc_charging_rising : SFX.tsg_charging_electric_loop);
        yield return Over(TurnSeconds, progress => currentChargeLevel = level + chargeAmount * progress);
        yield return Wait.For(Drain());
    }

    // The charge stays for a moment and then runs out. The next turn of the rotor continues from the remaining level.
    IEnumerator<Wait> Drain()
    {
        StopSound(SFX.tsg_charging_electric_loop);
        yield return Wait.Seconds(ChargeHoldSeconds);
        if (IsFull) yield break;
        float level = currentChargeLevel;
        float drainSeconds = 1 + 4 * (level - minChargeLevel) / (maxChargeLevel - minChargeLevel);
        yield return Over(drainSeconds, progress => currentChargeLevel = float.Lerp(level, minChargeLevel, progress));
    }
}
