using Toybox.Synth;

namespace Toybox;

/// <summary>Destination of the mixed sound: the sound device, a recording, or none.</summary>
sealed class SoundOutput : IDisposable
{
    readonly float[] stepBuffer = new float[Mixer.ChannelCount * (int)(Audio.SampleRate * Time.FrameSeconds + .5f)];
    SoundDevice? device;
    Recording? recording;
    bool isDeviceRequested;

    /// <summary>Mixer that produces the samples.</summary>
    public Mixer Mixer { get; } = new();

    /// <inheritdoc cref="Sound.Now"/>
    public double Now => (double)Mixer.CurrentFrame / Audio.SampleRate;

    /// <summary>Whether sound generation is skipped, because there is neither a sound device nor a recording.</summary>
    public bool IsSilent => device is null && recording is null && (World.IsHeadless || isDeviceRequested);

    /// <summary>Opens the sound device, which then plays the mix. Without a device, the sounds are inaudible.</summary>
    public void OpenDevice()
    {
        isDeviceRequested = true;
        device = SoundDevice.Open(Mixer);
    }

    /// <summary>Pauses or resumes the sound device.</summary>
    public void Pause(bool isPaused) => device?.Pause(isPaused);

    /// <summary>Starts recording the mix. Only works without a sound device.</summary>
    public Recording StartRecording() => recording = new();

    /// <summary>Ends a recording, unless another one has replaced it.</summary>
    public void StopRecording(Recording ended)
    {
        if (recording == ended) recording = null;
    }

    /// <summary>
    /// Mixes the sounds of one frame. Has no effect if there is a sound device, because it requests samples on its own thread.
    /// </summary>
    public void Step()
    {
        if (device is not null) return;
        if (recording is null)
        {
            Mixer.Skip(stepBuffer.Length / Mixer.ChannelCount, canBlock: !World.IsRealTime);
            return;
        }
        Mixer.Mix(stepBuffer, canBlock: true);
        recording.Add(stepBuffer);
    }

    public void Dispose() => device?.Dispose();
}
