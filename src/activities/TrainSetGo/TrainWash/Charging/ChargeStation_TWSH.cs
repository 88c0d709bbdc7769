using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>
/// A wind turbine. Each full turn puts a little into the train's battery; left alone, that runs out again unless it is full.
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

    /// <summary>Turns about its own z axis.</summary>
    public Transform fan = null!;

    Coroutine? spinning;

    /// <summary>The battery is full. Raised once for each charge.</summary>
    public event Action? OnChargingComplete;

    public bool IsChargePanelShown => chargingProgressPanel.Object.IsActive;

    /// <summary>The plug is in.</summary>
    public bool IsCharging
    {
        get;
        private set => chargingProgressPanel.SetChargingActive(field = value);
    }

    public bool IsFull => currentChargeLevel == maxChargeLevel;

    float currentChargeLevel
    {
        get;
        set
        {
            bool wasFull = IsFull;
            chargingProgressPanel.SetChargeLevel(field = value < FullThreshold ? value : maxChargeLevel);
            if (wasFull || !IsFull) return;
            StopSound(SFX.tsg_charging_electric_loop);
            PlaySound(SFX.tsg_sfc_mcc_charging_done);
            OnChargingComplete?.Invoke();
        }
    } = minChargeLevel;

    public void ToggleChargePanel(bool show, bool resetChargeLevel)
    {
        if (resetChargeLevel)
        {
            // A turn that still runs would bring the old level back.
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

    /// <summary>A full turn, and a step of charge.</summary>
    public void Charge() => Spin(360, ChargeStep());

    /// <summary>Half a turn, for nothing.</summary>
    public void TapPrompt() => Spin(180, Drain());

    // The wash hears of the tap: only it knows whether the plug is in.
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

    // The next turn begins with whatever is left by then.
    IEnumerator<Wait> Drain()
    {
        StopSound(SFX.tsg_charging_electric_loop);
        yield return Wait.Seconds(ChargeHoldSeconds);
        if (IsFull) yield break;
        float level = currentChargeLevel;
        yield return Over(1 + 4 * (level - minChargeLevel) / (maxChargeLevel - minChargeLevel),
            progress => currentChargeLevel = float.Lerp(level, minChargeLevel, progress));
    }
}
