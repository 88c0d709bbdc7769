namespace Mobbi.RescueAdventure;

/// <summary>The tune of the chase, on a record player that somebody winds up and lets run down.</summary>
public sealed class ComedyMusicController : Component
{
    const float WindUpTime = .3f;
    const float RunDownTime = .5f;
    const float MinPitch = .01f;

    public SoundSource aSource = null!;

    Coroutine? turning;

    public bool IsPlaying { get; private set; }

    /// <summary>Goes on where it ended.</summary>
    public void Play()
    {
        IsPlaying = true;
        // It may still be running down.
        if (!aSource.IsPlaying) aSource.Play();
        TurnTo(1, WindUpTime);
    }

    public void Pause()
    {
        IsPlaying = false;
        TurnTo(MinPitch, RunDownTime, aSource.Pause);
    }

    void TurnTo(float pitch, float seconds, Action? onComplete = null)
    {
        float from = aSource.Pitch;
        Over(ref turning, seconds, progress => aSource.Pitch = Blend.Lerp(from, pitch, progress), onComplete);
    }
}
