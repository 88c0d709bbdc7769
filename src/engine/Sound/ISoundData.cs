namespace Toybox;

/// <summary>Audio data of a <see cref="SoundClip"/>: a recording (<see cref="Synth.Audio"/>) or a tune (<see cref="ITune"/>).</summary>
public interface ISoundData
{
    /// <summary>Length in sample frames.</summary>
    int SampleCount { get; }
}
