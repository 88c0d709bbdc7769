namespace Mobbi.RescueAdventure;

/// <summary>Music for the chase between the police officer and the robber. It winds up and down in pitch, like a record player.</summary>
public sealed class ComedyMusicController : Component
{
    /// <summary>Time that the music takes to rise to its normal pitch at the start, in seconds.</summary>
    const float WindUpTime = .3f;

    /// <summary>Time that the music takes to drop in pitch at the end, in seconds.</summary>
    const float RunDownTime = .5f;

    /// <summary>Pitch multiplier of the music when it starts and ends.</summary>
    public const float MinPitch = .01f;

    public SoundSource aSource = null!;

    Coroutine? pitchChange;

    public bool IsPlaying { get; private set; }

    /// <summary>Starts or resumes the music, with a rising pitch.</summary>
    public void Play()
    {
        IsPlaying = true;
        // The chase music may still be playing, because it is fading out.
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
