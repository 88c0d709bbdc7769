namespace Toybox;

/// <summary>Manages all playing sounds: starts them, moves them with their objects, and removes them at their end.</summary>
sealed class PlayingSounds
{
    readonly List<PlayingSound> sounds = [];
    readonly SoundOutput output;
    readonly SoundListeners listeners;
    readonly VoiceLimiter voiceLimiter = new();
    readonly MixLevels levels;

    public PlayingSounds(SoundOutput output, SoundListeners listeners)
    {
        this.output = output;
        this.listeners = listeners;
        levels = new(voiceLimiter);
    }

    /// <summary>All sounds that have been started and not removed yet.</summary>
    public List<PlayingSound> All => sounds;

    /// <summary>Starts a sound. Returns false if too many sounds are playing.</summary>
    /// <param name="started">Called when the sound is ready to play, just before it starts.</param>
    public bool Start(PlayingSound sound, Action<PlayingSound>? started)
    {
        if (!output.IsSilent) sound.Clip.Preload();
        SetInitialState(sound);
        SpeechRules.Interrupt(sounds, sound);
        started?.Invoke(sound);
        sounds.Add(sound);
        levels.Apply(sounds);
        if (output.Mixer.Add(sound.Playback)) return true;
        sounds.Remove(sound);
        return false;
    }

    /// <summary>
    /// Returns a playing sound in the clip's sync group, or null. Includes sounds that were stopped in this step, unless they play the same
    /// clip, which then starts from the beginning.
    /// </summary>
    public PlayingSound? FindInSyncGroup(SoundClip clip)
    {
        if (clip.SyncGroup is null) return null;
        foreach (var sound in sounds)
            if (sound.Clip.SyncGroup == clip.SyncGroup && (!sound.IsEnding || sound.Clip.Name != clip.Name)) return sound;
        return null;
    }

    /// <summary>
    /// Whether a <see cref="SoundSource"/> has just started the same sound, at the same pitch and at least as loud. Playing it again would
    /// only make it louder.
    /// </summary>
    public bool HasJustStarted(string name, float volume, float pitch)
    {
        long since = Sound.FrameAt(output.Now - SoundGroup.MinInterval);
        foreach (var sound in sounds)
        {
            if (sound is not { HasLimitedRepetitions: true, IsPlaying: true, Source: { } source }) continue;
            bool isSame = sound.Clip.Name == name && source.Pitch == pitch;
            if (sound.Start > since && isSame && sound.Volume >= volume) return true;
        }
        return false;
    }

    /// <inheritdoc cref="Sound.StopLoops"/>
    public void StopLoops(Transform? target)
    {
        foreach (var sound in sounds)
        {
            bool isLoop = sound.Loops && sound.Group is { Bus.Kind: not SoundKind.Music };
            if (isLoop && sound.IsAt(target)) sound.Stop();
        }
    }

    /// <summary>Updates the positions of all sounds, and stops those that have faded out or whose scene has ended.</summary>
    public void Step()
    {
        foreach (var sound in sounds) sound.Step(output.Now);
    }

    /// <summary>Balances the mix: updates the volume and pitch of all sounds, for example to duck the music.</summary>
    public void Balance()
    {
        voiceLimiter.Step(output.Now);
        levels.Step(sounds);
        levels.Apply(sounds);
    }

    /// <inheritdoc cref="Sound.NotifyTouch"/>
    public void NotifyTouch()
    {
        voiceLimiter.NotifyTouch(output.Now);
        foreach (var sound in sounds) sound.OnTouch();
    }

    /// <summary>Fires the events of all sounds that have started or ended since the last step, and removes the ended ones.</summary>
    public void ReportStartsAndEnds()
    {
        int index = 0;
        while (index < sounds.Count)
        {
            var sound = sounds[index];
            ReportStart(sound);
            if (sound.Playback.CurrentStage != SoundPlayback.Stage.Ended)
            {
                index++;
                continue;
            }
            sounds.RemoveAt(index);
            output.Mixer.Remove(sound.Playback);
            ReportEnd(sound);
        }
    }

    void SetInitialState(PlayingSound sound)
    {
        if (sound.Clip.MatchesMusicKey) sound.Pitch *= GetPitchOfMusic();
        if (sound.HasLimitedRepetitions) sound.LimiterGain = voiceLimiter.TakeGain(sound, output.Now);
        if (sound.LimiterGain == 0) sound.IsSilencedByOthers = true;
    }

    void ReportStart(PlayingSound sound)
    {
        if (sound.HasReportedStart || sound.Playback.CurrentStage == SoundPlayback.Stage.Waiting) return;
        sound.HasReportedStart = true;
        if (sound.Group is { } group) listeners.Send(group.StartedEventName, sound.FollowTarget.AliveOrNull());
    }

    void ReportEnd(PlayingSound sound)
    {
        sound.Source?.RemoveSound(sound);
        if (sound.Group is not { } group) return;
        group.RemoveSound(sound);
        listeners.Send(group.EndedEventName, sound.FollowTarget.AliveOrNull());
    }

    // Returns the pitch factor that transposes a sound from C to the key of the current tune, up or down by the smaller interval. Returns 1
    // without music.
    float GetPitchOfMusic()
    {
        if (sounds.FindLast(static sound => sound.IsAudibleMusic) is not { } tune) return 1;
        const int Octave = Synth.Pitch.SemitonesPerOctave;
        const int HalfOctave = Octave / 2;
        int semitonesUp = Sound.Library.GetMusicKey(tune.Clip.Name);
        int nearestSemitones = (semitonesUp + HalfOctave) % Octave - HalfOctave;
        return MathF.Pow(2, nearestSemitones / (float)Octave);
    }
}
