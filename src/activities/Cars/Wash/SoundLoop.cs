namespace Mobbi.Cars;

/// <summary>
/// Looping sound of the car wash, with one sound event that starts it and another one that stops it. Repeated calls have no effect.
/// </summary>
sealed class SoundLoop(CarWashController controller, string startId, string stopId)
{
    bool isPlaying;

    public void Play()
    {
        if (isPlaying) return;
        isPlaying = true;
        controller.PlayAudio(startId);
    }

    public void Stop()
    {
        if (!isPlaying) return;
        isPlaying = false;
        controller.PlayAudio(stopId);
    }

    /// <summary>Marks the sound as stopped. Called when all loops have been stopped together.</summary>
    public void HandleStopped() => isPlaying = false;
}
