namespace Mobbi.RacingCars;

/// <summary>Repair of the broken car. Starts when the player taps the car or the spanner, or drags the spanner to the car.</summary>
sealed class CarRepair(SceneController_BYRC garage)
{
    Wrench_BYRC Wrench => garage.wrench;

    public void Subscribe()
    {
        Wrench.OnTap += HandleWrenchTap;
        Wrench.OnAttached += HandleWrenchAttached;
        Wrench.OnFixComplete += HandleFixComplete;
        garage.brokenCar.OnTap += HandleBrokenCarTap;
    }

    public void Unsubscribe()
    {
        Wrench.OnTap -= HandleWrenchTap;
        Wrench.OnAttached -= HandleWrenchAttached;
        Wrench.OnFixComplete -= HandleFixComplete;
        garage.brokenCar.OnTap -= HandleBrokenCarTap;
    }

    void HandleBrokenCarTap(ITouchable touchable)
    {
        PlaySound(SFX.rcrs_spanner_pickup);
        PlaySound(SFX.rem_mobbi_item_transition);
        BringWrench();
    }

    void HandleWrenchTap(ITouchable touchable) => BringWrench();

    /// <summary>Makes the spanner fly to the broken car and starts the repair.</summary>
    void BringWrench()
    {
        // The spanner is already repairing the car.
        if (!Wrench.IsTappable) return;
        DisableWrenchInteraction();
        Wrench.FlyTo(garage.wrenchAttachpoint.Transform).WhenDone(FixCar);
        garage.ResetTimeout();
    }

    void HandleWrenchAttached(IAttachable attachable, AttachPoint point)
    {
        // Otherwise, the spanner would stay at the car if the player held it until the end of the repair.
        Wrench.CancelDrag();
        DisableWrenchInteraction();
        FixCar();
    }

    void DisableWrenchInteraction() => Wrench.SetInteractable(false);

    void FixCar()
    {
        Wrench.Fix();
        garage.carComponentBuilder.Character.Face.EnterHappyState();
    }

    void HandleFixComplete(Wrench_BYRC tool)
    {
        tool.Release();
        tool.SetInteractable(true);
        garage.ShowFixed();
    }
}
