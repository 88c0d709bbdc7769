namespace Mobbi.PlayHouse;

/// <summary>Makes a character stir food in the pot or wash it in the sink while the rest of the family watches.</summary>
sealed class FoodPreparation(KitchenCharacter worker)
{
    const float WorkSeconds = 3;
    const float SecondsToFillPot = .1f;
    const float SecondsToFillSink = .2f;

    /// <summary>Cooker or sink where the character is preparing food, or null.</summary>
    public KitchenActivity? Activity { get; private set; }

    /// <summary>Coroutine in which the character puts their food into the pot and stirs it.</summary>
    public IEnumerator<Wait> Cook(CookerActivity cooker)
    {
        Activity = cooker;
        try
        {
            if (TryPutFoodInto(cooker)) yield return Wait.Seconds(SecondsToFillPot);
            Begin("StirCooker");
            cooker.PlayStirAudio();
            cooker.IsBeingStirred = true;
            yield return Wait.Seconds(WorkSeconds);
        }
        finally
        {
            cooker.IsBeingStirred = false;
            Activity = null;
        }
        Finish(cooker);
    }

    bool TryPutFoodInto(KitchenActivity activity)
    {
        if (worker.Food is not { } food) return false;
        activity.AssignItem(food);
        worker.ReleaseItem();
        return true;
    }

    void Begin(string movement)
    {
        worker.Transform.Rotation = Quaternion.Identity;
        worker.StartNow(movement);
        worker.PlayRandomClip(worker.voice.singAlongClips);
        worker.room.MakeOthersWatch(worker, WorkSeconds);
    }

    void Finish(KitchenActivity activity)
    {
        worker.ToIdle();
        worker.TurnToCamera();
        activity.Food?.ProcessByActivity(activity);
    }

    /// <summary>Coroutine in which the character puts their food into the sink and washes it.</summary>
    public IEnumerator<Wait> Wash(SinkActivity sink)
    {
        Activity = sink;
        try
        {
            if (TryPutFoodInto(sink)) yield return Wait.Seconds(SecondsToFillSink);
            Begin("WashDishes");
            sink.TurnOnWater();
            // Set in each frame, because the running water keeps resetting the speed of the foam.
            yield return worker.Over(WorkSeconds, _ => sink.SetScrubbing(true));
        }
        finally
        {
            Activity = null;
            if (sink.IsActiveAndEnabled)
            {
                sink.SetScrubbing(false);
                sink.TurnOffWater();
            }
        }
        Finish(sink);
        worker.SetTemporaryObjectOfInterest(Camera.GetCameraOf(worker).Transform, timeOut: 3, overrideCurrent: true);
    }
}
