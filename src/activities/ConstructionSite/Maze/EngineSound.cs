namespace Mobbi.ConstructionSite;

/// <summary>Looping engine sound of the vehicle in the maze. Its pitch rises by a fifth while the vehicle moves.</summary>
sealed class EngineSound(MazeController maze)
{
    /// <summary>Frequency ratio of a semitone, used to calculate the pitch of the engine sound.</summary>
    const float SemitoneRatio = 1.0594631f;

    /// <summary>Pitch of the engine sound while the vehicle moves, in semitones above the original pitch.</summary>
    const float MovingPitch = 7;

    /// <summary>Coroutine that fades the pitch and volume of the engine sound.</summary>
    Coroutine? soundChange;

    /// <summary>Raises the engine's pitch and volume when the vehicle starts to move.</summary>
    public void Rev()
    {
        PitchAndSetAudioVolume(MovingPitch, targetVolume: 1, duration: .25f);
        if (!maze.loopingAudio.IsPlaying) maze.loopingAudio.Play();
    }

    /// <summary>Fades out the engine sound over a duration in seconds.</summary>
    public void FadeOut(float duration) => PitchAndSetAudioVolume(targetPitch: 0, targetVolume: 0, duration);

    /// <summary>Fades the engine sound to another pitch and volume.</summary>
    /// <param name="targetPitch">Target pitch in semitones, relative to the original pitch.</param>
    void PitchAndSetAudioVolume(float targetPitch, float targetVolume, float duration)
    {
        var engine = maze.loopingAudio;
        float startPitch = engine.Pitch;
        float startVolume = engine.Volume;
        maze.Over(ref soundChange, duration, progress =>
        {
            engine.Pitch = float.Lerp(startPitch, MathF.Pow(SemitoneRatio, targetPitch), progress);
            engine.Volume = float.Lerp(startVolume, targetVolume, progress);
        }, onComplete: targetVolume == 0 ? engine.Stop : null);
    }
}
