using Mobbi.Props;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

// What fingers ask for, and what is shown to a child who does not know what comes next.
public partial class SceneController_TWSH
{
    BaseProp[] Tools => [brush, waterGun, charger];

    BaseProp? NextTool => chargeStation.IsChargePanelShown ? charger : !AllSudsComplete ? brush : !AllRinsesComplete ? waterGun : null;

    public override void HandleTimeOut()
    {
        var tool = NextTool;
        if (tool == charger && chargeStation.IsCharging && IsPluggedIn)
        {
            RandomTottleWave();
            chargeStation.Charge();
            return;
        }
        if (tool is not { IsAttached: true }) RandomTottleWave();
        if (tool is not null) PointAt(tool);
    }

    void StartCleaningSequence()
    {
        if (!brush.IsDragging) PointAt(brush);
    }

    /// <summary>A tool that lies about hops; for one that is held, its holder waves.</summary>
    void PointAt(BaseProp tool)
    {
        if (tool.IsAttached)
        {
            TurnAndWaveTottle(HolderOf(tool));
            return;
        }
        // A hop would take it from under the finger.
        if (!tool.IsDragging) tool.Transform.Wobble();
        PlaySound(SFX.rem_mobbi_prompt_01);
    }

    // Whoever has the tool that is needed now gets to work; if nobody has, then all who hold one.
    void HandleTrainTapped(ITouchable touchable)
    {
        ResetTimeout();
        if (brush.IsAttached && !AllSudsComplete) SeekTrainWithBrush(HolderOf(brush));
        else if (waterGun.IsAttached && AllSudsComplete && !AllRinsesComplete) HoseDownCar(HolderOf(waterGun));
        else
        {
            SeekTrainWithCharger(HolderOf(charger));
            SeekTrainWithBrush(HolderOf(brush));
            HoseDownCar(HolderOf(waterGun));
        }
    }

    void HandleToolTapped(ITouchable touchable)
    {
        ResetTimeout();
        var tool = (BaseProp)touchable;
        if (IsFree(tool)) TottleSeekProp(workerTottle, tool);
        // A tool in the hand covers much of its holder, and the finger was meant for both.
        else if (HolderOf(tool) is { } holder) HandleTottleTapped(holder);
    }

    void HandleWaterGunTouchBegin(ITouchable touchable, PointerEvent eventData) => HoseDownCar(HolderOf(waterGun));

    void HandleBucketTapped(ITouchable touchable)
    {
        ResetTimeout();
        bucket.Splash();
    }

    void HandleChargeStationTapped(ITouchable touchable)
    {
        ResetTimeout();
        if (IsPluggedIn) chargeStation.Charge();
        else chargeStation.TapPrompt();
        if (IsFree(charger)) TottleSeekProp(workerTottle, charger);
    }

    void HandleTottleTapped(ITouchable touchable)
    {
        ResetTimeout();
        if (touchable is not TSG_Tottle tottle) return;
        if (tottle.IsHoldingBrush) SeekTrainWithBrush(tottle);
        else if (tottle.IsHoldingCharger) SeekTrainWithCharger(tottle);
    }

    void HandleTottleTouchBegin(ITouchable touchable, PointerEvent eventData)
    {
        CancelTimeout();
        if (touchable is not TSG_Tottle { IsHoldingHose: true } tottle) return;
        tottle.IsBeingTouched = true;
        HoseDownCar(tottle);
    }

    void HandleTottleTouchEnd(ITouchable touchable, PointerEvent eventData)
    {
        ResetTimeout();
        if (touchable is TSG_Tottle tottle) tottle.IsBeingTouched = false;
    }

    void HandleTouchableDragBegin(ITouchable touchable, PointerEvent eventData)
    {
        CancelTimeout();
        if (touchable is not TSG_Tottle tottle) return;
        tottle.IsBeingTouched = false;
        ReleasePropsFromTottle(tottle);
    }

    void SubscribeTouchableDragEvents(ITouchable touchable)
    {
        touchable.OnDragBegin += CancelTimeoutWrapper;
        touchable.OnDragEnd += ResetTimeoutWrapper;
    }

    void UnsubscribeTouchableDragEvents(ITouchable touchable)
    {
        touchable.OnDragBegin -= CancelTimeoutWrapper;
        touchable.OnDragEnd -= ResetTimeoutWrapper;
    }

    static bool IsFree(BaseProp tool) => !tool.IsAttached && !tool.IsDragging;

    TSG_Tottle? HolderOf(BaseProp tool) => tottlesInScene.Find(tottle => Holds(tottle, tool));

    static bool Holds(TSG_Tottle tottle, BaseProp tool) =>
        tottle.BrushHoldPoint?.Attached == tool || tottle.HoseHoldPoint?.Attached == tool;

    void ReleasePropsFromTottle(TSG_Tottle tottle) => Array.Find(Tools, tool => Holds(tottle, tool))?.Release();

    // Fingers first: what a finger has cannot be sent home.
    void ReleaseProps()
    {
        brush.StopDragging();
        waterGun.StopDragging();
        charger.StopDragging();
        foreach (var tool in Tools)
            if (tool.IsAttached) tool.Release();
    }
}
