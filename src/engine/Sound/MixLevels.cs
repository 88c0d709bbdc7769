namespace Toybox;

/// <summary>
/// Calculates the volume and playback speed of each sound, and balances the mix: ducks the music while a character speaks, boosts the
/// ambience while there is no music, and limits the total loudness and the number of audible sounds.
/// </summary>
/// <param name="voiceLimiter">Limits the volume of sounds that are repeated often.</param>
sealed class MixLevels(VoiceLimiter voiceLimiter)
{
    readonly MusicDucker music = new();
    readonly AmbienceBalancer ambience = new();
    readonly LoudnessLimiter foreground = new();

    /// <summary>Updates the gains of music, ambience, effects and voices. Called once per frame.</summary>
    public void Step(List<PlayingSound> playing)
    {
        music.Step(playing);
        ambience.Step(playing);
        foreground.Step(playing);
    }

    /// <summary>Sends the target volume and playback speed of each sound to the mixer.</summary>
    public void Apply(List<PlayingSound> playing)
    {
        double now = Sound.Now;
        foreach (var sound in playing)
        {
            if (!sound.IsShort) sound.IsSilencedByOthers = false;
            sound.SetTargets(GetLevel(sound, now) * sound.StereoGain, GetRate(sound));
        }
        SilenceExcessVoices(playing);
    }

    float GetLevel(PlayingSound sound, double now)
    {
        var bus = sound.Bus;
        float parentLevel = bus.Parent?.Level ?? 1;
        float level = sound.Volume * sound.Fade.GetLevel(now) * bus.Level * sound.EmitterLevel * parentLevel * GetBalance(bus.Kind);
        bool isEffectLoop = sound is { Loops: true, IsForeground: true };
        float limiterGain = isEffectLoop ? voiceLimiter.Level : sound.LimiterGain;
        return level * (sound.Audibility * limiterGain);
    }

    float GetBalance(SoundKind kind) => kind switch
    {
        SoundKind.Music => music.Gain,
        SoundKind.Ambience => ambience.Gain,
        _ => foreground.Gain,
    };

    static float GetRate(PlayingSound sound)
    {
        var bus = sound.Bus;
        float parentPitch = bus.Parent?.Pitch ?? 1;
        return sound.Pitch * bus.Pitch * sound.EmitterPitch * parentPitch;
    }

    static void SilenceExcessVoices(List<PlayingSound> playing)
    {
        while (FindExcessVoice(playing) is { } quietest)
        {
            quietest.IsSilencedByOthers = true;
            quietest.SetTargets(StereoGain.Silent, quietest.Playback.Position.Rate);
        }
    }

    /// <summary>Returns the quietest effect or voice if more than <see cref="Sound.MaxVoices"/> of them are audible, or null.</summary>
    static PlayingSound? FindExcessVoice(List<PlayingSound> playing)
    {
        const float AudibleGain = .001f;
        int count = 0;
        PlayingSound? quietest = null;
        foreach (var sound in playing)
        {
            if (sound is not { IsForeground: true, IsPlaying: true, IsSilencedByOthers: false, CurrentGain: >= AudibleGain }) continue;
            count++;
            // Of equally loud sounds, the oldest is selected, which comes first in the list.
            if (quietest is null || sound.CurrentGain < quietest.CurrentGain) quietest = sound;
        }
        return count > Sound.MaxVoices ? quietest : null;
    }
}
