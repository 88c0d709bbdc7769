namespace Mobbi.RescueAdventure;

/// <summary>
/// Component that plays the music of the chase between the police officer and the robber. As with a record player, the pitch rises at the
/// start and falls at the end.
/// </summary>
public sealed class ComedyMusicController : Component
{
    /// <summary>Time over which the pitch of the chase music rises at the start, in seconds.</summary>
    const float WindUpTime = .3f;

    /// <summary>Time that the chase music takes to fall in pitch at the end, in seconds.</summary>
    const float RunDownTime = .5f;

    /// <summary>Pitch of the chase music at the beginning and at the end, as a fraction of the normal pitch.</summary>
    public const float MinPitch = .01f;

    public SoundSource aSource = null!;

    Coroutine? pitchChange;

    public bool IsPlaying { get; private set; }

    /// <summary>Resumes the paused chase music.</summary>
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
