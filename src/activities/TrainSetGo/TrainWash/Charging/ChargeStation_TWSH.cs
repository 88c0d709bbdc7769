using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>
/// A wind turbine. Each full turn puts a little into the train's battery; left alone, that runs out again unless it is full.
/// </summary>
public class ChargeStation_TWSH : AbstractTappable
{
    const float chargeAmount = .05f, minChargeLevel = .2f, maxChargeLevel = 1, AsGoodAsFull = .99f, KeepsSeconds = 4;

    public ChargingProgressPanel_TWSH chargingProgressPanel = null!;

    public Charger_TWSH charger = null!;

    /// <summary>Turns about its own z axis.</summary>
    public Transform fan = null!;

    Routine? spinning;
    float currentChargeLevel = minChargeLevel;

    /// <summary>The battery is full. Raised once for each charge.</summary>
    public event Action? OnChargingComplete;

    public bool IsChargePanelShown => chargingProgressPanel.Object.IsActive;

    public bool IsCharging { get; private set; }

    public bool IsFull { get; private set; }

    public void ToggleChargePanel(bool show, bool resetChargeLevel)
    {
        if (resetChargeLevel)
        {
            // A turn that still runs would bring the old level back.
            spinning?.Stop();
            StopSound(SFX.tsg_charging_electric_loop);
            IsFull = false;
            currentChargeLevel = minChargeLevel;
        }
        chargingProgressPanel.SetChargeLevel(currentChargeLevel);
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
        UpdateChargingUI();
        Charge();
    }

    public void StopCharging()
    {
        IsCharging = false;
        UpdateChargingUI();
    }

    /// <summary>A full turn, and a step of charge.</summary>
    public void Charge() => Spin(360, 1, true);

    /// <summary>Half a turn, for nothing.</summary>
    public void TapPrompt() => Spin(180, 1, false);

    public void UpdateChargingUI()
    {
        if (currentChargeLevel >= AsGoodAsFull)
        {
            currentChargeLevel = maxChargeLevel;
            if (!IsFull) Complete();
        }
        chargingProgressPanel.SetChargeLevel(currentChargeLevel);
        chargingProgressPanel.SetChargingActive(IsCharging);
    }

    public void Spin(float rotationAmount, float duration, bool shouldCharge)
    {
        Sound.PlayAgain(SFX.tsg_windturbine_spin, Transform);
        Glides.Kill(fan);
        fan.SpinBy(new(0, 0, rotationAmount), duration).Eased(Ease.OutSine);
        Restart(ref spinning, ChargeAndDrain(shouldCharge ? duration : 0));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        chargingProgressPanel.Object.IsActive = false;
    }

    // The wash hears of the tap: only it knows whether the plug is in.
    protected override void HandleTap() { }

    // The next turn begins with whatever is left by then.
    IEnumerator<Wait> ChargeAndDrain(float chargeSeconds)
    {
        float level = currentChargeLevel;
        if (chargeSeconds > 0)
        {
            PlaySound(level <= minChargeLevel ? SFX.tsg_sfc_mcc_charging_rising : SFX.tsg_charging_electric_loop);
            yield return Over(chargeSeconds, share =>
            {
                currentChargeLevel = MathF.Min(level + chargeAmount * share, maxChargeLevel);
                UpdateChargingUI();
            });
        }
        StopSound(SFX.tsg_charging_electric_loop);
        yield return Wait.Seconds(KeepsSeconds);
        if (IsFull) yield break;
        level = currentChargeLevel;
        yield return Over(1 + 4 * (level - minChargeLevel) / (maxChargeLevel - minChargeLevel),
            share => chargingProgressPanel.SetChargeLevel(currentChargeLevel = float.Lerp(level, minChargeLevel, share)));
    }

    void Complete()
    {
        StopSound(SFX.tsg_charging_electric_loop);
        PlaySound(SFX.tsg_sfc_mcc_charging_done);
        IsFull = true;
        OnChargingComplete?.Invoke();
    }
}
