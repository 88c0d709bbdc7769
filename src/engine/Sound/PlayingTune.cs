namespace Toybox;

/// <summary>Tune of a <see cref="Playlist"/> that is playing or about to start.</summary>
sealed class PlayingTune(PlayingSound sound)
{
    double? endTime;

    public PlayingSound Sound => sound;

    /// <summary>End time of the tune, in seconds on the <see cref="Toybox.Sound.Now"/> clock. Null until playback has started.</summary>
    public double? EndTime => endTime ??= FindEndTime();

    double? FindEndTime() =>
        sound.Playback.CurrentStage == SoundPlayback.Stage.Sounding ? sound.Playback.Position.EndTime : null;
}
