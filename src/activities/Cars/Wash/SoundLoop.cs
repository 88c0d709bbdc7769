namespace Mobbi.Cars;

/// <summary>Looping car wash sound with separate sound events for start and stop. Starting or stopping it twice has no effect.</summary>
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

    /// <summary>Marks the loop as stopped, after all loops have been stopped together.</summary>
    public void HandleStopped() => isPlaying = false;
}
