using Toybox.Synth;

namespace Toybox;

/// <summary>
/// Reads the samples of a sound clip for playback, as soon as the clip has been generated. The clip is a recording or a tune.
/// </summary>
sealed class ClipReader(SoundClip clip, bool loops)
{
    // As soon as the clip is ready, one of the two fields is set, depending on the kind of clip.
    Audio? recording;
    TuneReader? tune;

    Dictionary<string, float>? partVolumes;

    /// <summary>Whether the clip is a tune that is ready for playback.</summary>
    public bool IsTune => tune is not null;

    /// <summary>Whether the clip is a recording that loops seamlessly.</summary>
    public bool IsSeamless => recording is { Loops: true };

    /// <summary>Length of the clip, in sample frames.</summary>
    public int Length => recording?.Samples.Length ?? clip.SampleCount;

    bool IsReady => recording is not null || Volatile.Read(ref tune) is not null;

    /// <summary>Prepares the clip for playback. Returns false if its samples are still being generated.</summary>
    /// <param name="canBlock">Whether to wait until the samples have been generated, instead of returning false.</param>
    public bool TryPrepare(bool canBlock)
    {
        if (IsReady) return true;
        if (canBlock) clip.EnsureReady();
        recording = clip.ReadyAudio;
        if (canBlock) OpenTune();
        return IsReady;
    }

    /// <summary>
    /// Opens a tune for playback as soon as it has been generated. This is not done by the mixer, which must not allocate memory.
    /// </summary>
    public void OpenTune()
    {
        if (tune is not null || clip.ReadyTune is not { } ready) return;
        var player = ready.Open();
        foreach (var (part, volume) in partVolumes ?? []) player.SetPartVolume(part, volume, isImmediate: true);
        Volatile.Write(ref tune, new(player, clip.SampleCount));
    }

    /// <summary>Sets the volume of a part of the tune, such as an instrument, from 0 to 1. Has no effect on recordings.</summary>
    public void SetPartVolume(string part, float volume)
    {
        (partVolumes ??= [])[part] = volume;
        tune?.SetPartVolume(part, volume);
    }

    /// <summary>
    /// Mixes the clip's next samples into the output, resampled to the playback rate. Has no effect until <see cref="TryPrepare"/> has
    /// returned true.
    /// </summary>
    /// <param name="position">Playback position in the clip, in samples.</param>
    /// <param name="scratch">Temporary buffer for the samples of a tune.</param>
    public void Mix(Span<float> output, double position, float rate, GainRamp ramp, Span<float> scratch, bool canBlock)
    {
        if (recording is not null) AudioResampler.Mix(recording.Samples, loops, output, position, rate, ramp);
        else tune?.Mix(output, position, rate, ramp, scratch, canBlock);
    }

    /// <summary>
    /// Continues a tune with its next loop. Called when the playback position jumps back from the end of the clip to its start.
    /// </summary>
    public void Repeat() => tune?.Repeat();
}
