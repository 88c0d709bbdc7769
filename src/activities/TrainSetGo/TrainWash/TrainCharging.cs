using Mobbi.AttachPoints;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Charging sequence at the train wash. The battery is empty, so the player plugs in the cable and spins the wind turbine.
/// </summary>
sealed class TrainCharging(SceneController_TWSH wash, WashCrew crew)
{
    /// <summary>Whether the train has been charged since it arrived.</summary>
    public bool IsComplete { get; private set; }

    public bool IsPluggedIn => wash.charger.AttachPoint == SceneController_TWSH.chargerAttachPoint;

    /// <summary>Marks the train as not charged. Called when the train arrives.</summary>
    public void Reset() => IsComplete = false;

    /// <summary>
    /// Coroutine that shows that the battery is empty: the train sets off, but soon stops again. Then starts the charging sequence.
    /// </summary>
    public IEnumerator<Wait> ChargingIntro()
    {
        // Speed of the train's last movement with an empty battery, as a fraction of the line's length per second.
        const float LastPush = .00025f;
        TrainController_TSG.Instance.Accelerate(LastPush);
        yield return Wait.Seconds(1.5f);
        yield return Wait.For(StartChargeSequence());
    }

    IEnumerator<Wait> StartChargeSequence()
    {
        wash.chargeStation.ToggleChargePanel(show: true, resetChargeLevel: true);
        wash.MakeOthersFret();
        yield return Wait.Seconds(1);
        wash.ResetTimeout();
        crew.SendWorkerToCharger();
        yield return Wait.Seconds(.5f);
        wash.PromptToUse(wash.charger);
        if (wash.charger.Holder is null) wash.chargeStation.TapPrompt();
    }

    /// <summary>Charges the train if it is plugged in. Otherwise, prompts the player to plug it in.</summary>
    public void HandleChargeStationTapped(ITouchable touchable)
    {
        if (IsPluggedIn) wash.chargeStation.Charge();
        else wash.chargeStation.TapPrompt();
        if (!wash.charger.IsAttached) crew.HandleToolTapped(wash.charger);
    }

    /// <summary>Starts charging if the charger has been attached to the train.</summary>
    public void HandleChargerAttached(IAttachable item, AttachPoint point)
    {
        if (!IsPluggedIn) return;
        // The battery panel is reset if it is hidden or still shows a full battery, which would not accept more charge.
        var station = wash.chargeStation;
        if (!station.IsChargePanelShown || station.IsFull) station.ToggleChargePanel(show: true, resetChargeLevel: true);
        station.StartCharging();
        PlaySoundOnTransform(SFX.tsg_cable_electric_connect, wash.charger.Transform);
    }

    /// <summary>Completes the charging sequence and celebrates. Called when the battery is full.</summary>
    public void HandleChargingComplete()
    {
        IsComplete = true;
        crew.ReleaseProps();
        wash.confetti.RevealConfetti();
        wash.Celebrate();
        wash.RunCoroutine(FinishCharging(hasMudLeft: !wash.AreAllSudsComplete));
    }

    IEnumerator<Wait> FinishCharging(bool hasMudLeft)
    {
        yield return Wait.Seconds(1.5f);
        if (!IsPluggedIn) wash.chargeStation.ToggleChargePanel(show: false, resetChargeLevel: false);
        if (hasMudLeft) wash.PromptToUse(wash.brush);
    }
}
