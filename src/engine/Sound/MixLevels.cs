namespace Toybox;

/// <summary>
/// Calculates the volume and playback speed of each sound. Also balances the mix: ducks the music while a character speaks, raises the
/// ambience if there is no music, and limits the total loudness and the number of audible sounds.
/// </summary>
/// <param name="voiceLimiter">Limits the volume of sounds that are repeated often.</param>
sealed class MixLevels(VoiceLimiter voiceLimiter)
{
    float musicGain = 1;
    float ambienceGain = 1;

    // Gain of all effects and voices. Below 1 while their total loudness would exceed the limit.
    float foregroundGain = 1;

    float secondsWithoutVoice = 1;

    /// <summary>Updates the gains of music, ambience, effects and voices. Called once per frame.</summary>
    public void Step(List<PlayingSound> playing)
    {
        DuckMusic(playing);
        BalanceAmbience(playing);
        LimitLoudness(playing);
    }

    /// <summary>Sends the target volume and playback speed of each sound to the mixer.</summary>
    public void Apply(List<PlayingSound> playing)
    {
        double now = Sound.Now;
        foreach (var sound in playing)
        {
            if (!sound.IsShort) sound.IsSilencedByOthers = false;
            sound.SetTargets(GetLevel(sound, now) * GetStereoGain(sound), MathF.Min(GetRate(sound), Sound.MaxPitch));
        }
        while (FindExcessVoice(playing) is { } quietest)
        {
            quietest.IsSilencedByOthers = true;
            quietest.SetTargets(StereoGain.Silent, quietest.Rate);
        }
    }

    /// <summary>Ducks the music by 4 dB while a character is speaking.</summary>
    void DuckMusic(List<PlayingSound> playing)
    {
        const float DuckedGain = .63f;
        const float FadeDownSeconds = .25f;
        const float FadeUpSeconds = 4;
        // Time for which the music remains ducked after a word, so that it does not rise between two words.
        const float PauseSeconds = 1;
        secondsWithoutVoice += Time.FrameSeconds;
        foreach (var sound in playing)
        {
            bool isHeard = sound is { IsPlaying: true, IsSilencedByOthers: false, LimiterGain: > .5f, CurrentGain: > .05f };
            if (isHeard && sound.IsSpoken) secondsWithoutVoice = 0;
        }
        bool isSpeaking = secondsWithoutVoice < PauseSeconds;
        FadeTowards(ref musicGain, isSpeaking ? DuckedGain : 1, 1 - DuckedGain, isSpeaking ? FadeDownSeconds : FadeUpSeconds);
    }

    /// <summary>
    /// Raises the volume of the ambience by 8 dB while there is no music. Otherwise, such a scene would be only half as loud as others.
    /// </summary>
    void BalanceAmbience(List<PlayingSound> playing)
    {
        const float GainWithoutMusic = 2.5f;
        const float FadeDownSeconds = 1;
        const float FadeUpSeconds = 3;
        bool hasMusic = false;
        foreach (var sound in playing) hasMusic |= sound.IsAudibleMusic;
        FadeTowards(ref ambienceGain, hasMusic ? 1 : GainWithoutMusic, GainWithoutMusic - 1, hasMusic ? FadeDownSeconds : FadeUpSeconds);
    }

    /// <summary>Moves a gain a step towards its target, at a speed that covers the whole range in the given time.</summary>
    static void FadeTowards(ref float gain, float target, float range, float seconds)
    {
        float step = range * Time.FrameSeconds / seconds;
        gain = gain > target ? MathF.Max(target, gain - step) : MathF.Min(target, gain + step);
    }

    /// <summary>Lowers the gain of effects and voices if their total loudness would exceed <see cref="Sound.MaxTotalLoudness"/>.</summary>
    void LimitLoudness(List<PlayingSound> playing)
    {
        const float FadeUpSeconds = .6f;
        double power = 0;
        foreach (var sound in playing)
            if (sound is { IsPlaying: true, IsSilencedByOthers: false, IsForeground: true })
                power += sound.Clip.Power * sound.CurrentGain * sound.CurrentGain;
        double maxPower = Math.Pow(10, Sound.MaxTotalLoudness / 10);
        double unlimitedPower = power / (foregroundGain * foregroundGain);
        float neededGain = unlimitedPower > maxPower ? (float)Math.Sqrt(maxPower / unlimitedPower) : 1;
        // The gain drops immediately, before the sounds are heard, and rises slowly.
        foregroundGain = MathF.Min(neededGain, foregroundGain + Time.FrameSeconds / FadeUpSeconds);
    }

    float GetLevel(PlayingSound sound, double now)
    {
        var bus = sound.Bus;
        var kindBus = Sound.GetKindBus(bus.Kind);
        float emitterLevel = sound.Source?.Volume ?? sound.Group?.Level ?? 1;
        float level = sound.Volume * sound.Fade.GetLevel(now) * bus.Level * emitterLevel;
        if (kindBus != bus) level *= kindBus.Level;
        level *= bus.Kind switch
        {
            SoundKind.Music => musicGain,
            SoundKind.Ambience => ambienceGain,
            _ => foregroundGain,
        };
        bool isEffectLoop = sound is { Loops: true, IsForeground: true };
        return level * (sound.Audibility * (isEffectLoop ? voiceLimiter.Level : sound.LimiterGain));
    }

    static StereoGain GetStereoGain(PlayingSound sound)
    {
        if (sound.Source is { } source) return source.Attenuation.GainAt(source.Transform.Position, source.Object.Scene);
        return sound.IsInWorld ? SoundAttenuation.Default.GainAt(sound.LastPosition, sound.OwnerScene) : StereoGain.Full;
    }

    static float GetRate(PlayingSound sound)
    {
        var bus = sound.Bus;
        var kindBus = Sound.GetKindBus(bus.Kind);
        float emitterPitch = sound.Source?.Pitch ?? sound.Group?.Pitch ?? 1;
        float rate = sound.Pitch * bus.Pitch * emitterPitch;
        return kindBus == bus ? rate : rate * kindBus.Pitch;
    }

    /// <summary>
    /// Returns the quietest effect or voice if more than <see cref="Sound.MaxVoices"/> of them are audible, otherwise null.
    /// </summary>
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
