namespace Mobbi.Farm;

/// <summary>
/// Controls the tractor's visits to the barnyard. It unloads, waits for the player, and leaves with whoever is in the driver's seat.
/// </summary>
sealed class TractorVisits(GM_Controller barnyard)
{
    bool isFirstVisit = true;

    FarmTractor Tractor => barnyard.tractor;

    /// <summary>Lets the player use the tractor. Called when it has stopped in the yard.</summary>
    public void HandleTractorEntered()
    {
        Tractor.TurnOffEngine();
        Tractor.SetDraggable(true);
        Tractor.LockDriver(false);
        barnyard.farmer.Wave();
        if (barnyard.newFood is { IsAlive: true } food) barnyard.feeding.foods.Add(food);
        // On the first delivery, the child who feeds the animals shows what the food is for.
        if (isFirstVisit) barnyard.CallAfter(.3f, () => barnyard.HandleHumanTap(barnyard.foodkid));
        isFirstVisit = false;
    }

    /// <summary>Schedules the next delivery. Called when the tractor has left the screen.</summary>
    public void HandleTractorLeft()
    {
        Tractor.TurnOffEngine();
        Tractor.ClearBucket();
        barnyard.newFood = null;
        barnyard.CallAfter(2, barnyard.SendInTractor);
    }

    /// <summary>Makes the tractor honk or drive away. Called when the player taps it.</summary>
    public void HandleTractorTap()
    {
        if (Tractor.IsDragging) return;
        bool isUnloading = Tractor.IsUnload();
        if (isUnloading && Tractor.Driver is null)
        {
            barnyard.ReturnFarmerToTractorAndLeave();
            return;
        }

        barnyard.PlaySFX(GM_Controller.AudioId.TractorHonk);
        if (!isUnloading) return;
        if (Tractor.Driver == barnyard.farmer) WaveAndMaybeLeave();
        else barnyard.CallAfter(.4f, barnyard.ResetTimeout);
    }

    void WaveAndMaybeLeave()
    {
        barnyard.farmer.WaveAtCamera();
        Action? departure = GameRandom.NextValue switch
        {
            < .2f => barnyard.SendOutTractor,
            < .7f => barnyard.TractorDriveThru,
            _ => null,
        };
        if (departure is null) return;

        barnyard.CallAfter(1.4f, () =>
        {
            // The player may have dragged the driver out of the seat in the meantime.
            if (Tractor.Driver is not null) departure();
        });
    }
}
