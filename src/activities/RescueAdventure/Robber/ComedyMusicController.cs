namespace Mobbi.RescueAdventure;

/// <summary>Component that plays the music of the chase like a record player: the pitch rises at the start, and falls at the end.</summary>
public sealed class ComedyMusicController : Component
{
    /// <summary>Time in which the pitch rises, in seconds.</summary>
    const float WindUpTime = .3f;

    /// <summary>Time in which the pitch falls, in seconds.</summary>
    const float RunDownTime = .5f;

    const float MinPitch = .01f;

    public SoundSource aSource = null!;

    Coroutine? pitchChange;

    public bool IsPlaying { get; private set; }

    /// <summary>Resumes the paused music.</summary>
    public void Play()
    {
        IsPlaying = true;
        // The music may still be playing, because it is fading out.
        if (!aSource.IsPlaying) aSource.Play();
        ChangePitch(1, WindUpTime);
    }

    public void Pause()
    {
        IsPlaying = false;
        ChangePitch(MinPitch, RunDownTime, aSource.Pause);
    }

    void ChangePitch(float targetPitch, float seconds, Action? onComplete = null)
    {
        float startPitch = aSource.Pitch;
        Over(ref pitchChange, seconds, progress => aSource.Pitch = Blend.Lerp(startPitch, targetPitch, progress), onComplete);
    }
}
