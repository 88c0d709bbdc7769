using Mobbi.AttachPoints;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

// From an empty battery to a full one.
public partial class SceneController_TWSH
{
    // All that the battery has left.
    const float LastPush = .00025f;

    bool chargingCompleted;

    bool IsPluggedIn => charger.AttachPoint == Socket;

    // The train wants to go on, and does not get far.
    void ChargingIntro()
    {
        Train.Accelerate(LastPush);
        Run(StartChargeSequence());
    }

    IEnumerator<Wait> StartChargeSequence()
    {
        yield return Wait.Seconds(1.5f);
        chargeStation.ToggleChargePanel(show: true, resetChargeLevel: true);
        FretAllButTheWorker();
        yield return Wait.Seconds(1);
        ResetTimeout();
        WorkerRunToCharger();
        yield return Wait.Seconds(.5f);
        if (!charger.IsDragging) PointAt(charger);
        if (HolderOf(charger) is null) chargeStation.TapPrompt();
    }

    void HandleChargerAttached(IAttachable item, AttachPoint point)
    {
        if (!IsPluggedIn) return;
        // A full battery stays in the picture for a moment, and would take no more charge.
        if (!chargeStation.IsChargePanelShown || chargeStation.IsFull) chargeStation.ToggleChargePanel(show: true, resetChargeLevel: true);
        chargeStation.StartCharging();
        PlaySoundOnTransform(SFX.tsg_cable_electric_connect, charger.Transform);
    }

    void HandleChargerDetached(IAttachable item, AttachPoint point) => chargeStation.StopCharging();

    void HandleChargingComplete()
    {
        chargingCompleted = true;
        ReleaseProps();
        confetti.RevealConfetti();
        Celebrate();
        Run(FinishCharging(hasMudLeft: !AllSudsComplete));
    }

    IEnumerator<Wait> FinishCharging(bool hasMudLeft)
    {
        yield return Wait.Seconds(1.5f);
        if (!IsPluggedIn) chargeStation.ToggleChargePanel(show: false, resetChargeLevel: false);
        if (hasMudLeft) StartCleaningSequence();
    }

    void FretAllButTheWorker()
    {
        foreach (var tottle in tottlesInScene)
            if (tottle != workerTottle) tottle.Fret();
    }
}
