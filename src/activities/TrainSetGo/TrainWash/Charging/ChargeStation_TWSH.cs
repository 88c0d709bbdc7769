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

    float currentChargeLevel = minChargeLevel;
    GlideRow? spinSequence, dischargeSequence;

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
            Halt();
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
        Halt();
        Sound.PlayAgain(SFX.tsg_windturbine_spin, Transform);
        spinSequence = Glides.Row(this).Append(fan.SpinBy(new(0, 0, rotationAmount), duration).Eased(Ease.OutSine));
        if (!shouldCharge)
        {
            // It may have cut a step short, or the wait after one.
            EndStep();
            return;
        }
        PlaySound(currentChargeLevel <= minChargeLevel ? SFX.tsg_sfc_mcc_charging_rising : SFX.tsg_charging_electric_loop);
        float next = MathF.Min(currentChargeLevel + chargeAmount, maxChargeLevel);
        spinSequence.Join(Glides.Value(this, currentChargeLevel, next, duration, level =>
        {
            currentChargeLevel = level;
            UpdateChargingUI();
        }).WhenDone(EndStep));
    }

    public void StartDischargeTimer()
    {
        dischargeSequence?.Kill();
        dischargeSequence = Glides.Row(this).Wait(KeepsSeconds).Append(Discharge);
        dischargeSequence.Unscaled();
    }

    public void Discharge()
    {
        spinSequence?.Kill();
        float seconds = 1 + 4 * Math.Clamp((currentChargeLevel - minChargeLevel) / (maxChargeLevel - minChargeLevel), 0, 1);
        spinSequence = Glides.Row(this).Append(Glides.Value(this, currentChargeLevel, minChargeLevel, seconds,
            level => chargingProgressPanel.SetChargeLevel(currentChargeLevel = level)));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        chargingProgressPanel.Object.IsActive = false;
    }

    // The wash hears of the tap: only it knows whether the plug is in.
    protected override void HandleTap() { }

    void EndStep()
    {
        if (currentChargeLevel is > minChargeLevel and < maxChargeLevel) StartDischargeTimer();
        StopSound(SFX.tsg_charging_electric_loop);
    }

    void Complete()
    {
        StopSound(SFX.tsg_charging_electric_loop);
        PlaySound(SFX.tsg_sfc_mcc_charging_done);
        IsFull = true;
        OnChargingComplete?.Invoke();
    }

    void Halt()
    {
        spinSequence?.Kill();
        dischargeSequence?.Kill();
    }
}
