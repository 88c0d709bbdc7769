using Toybox.Synth;

namespace Toybox;

/// <summary>Audio output for the mix: the sound device, a recording or nothing.</summary>
sealed class SoundOutput : IDisposable
{
    // Number of steps without a working device before it is opened again. Wireless headphones can take a second or two to start. Opening a
    // device may delay a frame, so it is tried less often if it does not help.
    const int MinPatience = 180;
    const int MaxPatience = 600;

    readonly float[] stepBuffer = new float[Mixer.ChannelCount * (int)(Audio.SampleRate * Time.FrameSeconds + .5f)];
    SoundDevice? device;
    Recording? recording;
    bool isDeviceRequested;
    bool hasLostDevice;
    int idleSteps;
    int patience = MinPatience;

    /// <summary>Mixer that generates the output samples.</summary>
    public Mixer Mixer { get; } = new();

    /// <inheritdoc cref="Sound.Now"/>
    public double Now => (double)Mixer.CurrentFrame / Audio.SampleRate;

    /// <summary>Whether mixing is skipped, because there is neither a sound device nor a recording.</summary>
    public bool IsSilent => device is null && recording is null && (World.IsHeadless || isDeviceRequested);

    // Number of sample frames that are mixed per step of the world.
    int SampleFramesPerStep => stepBuffer.Length / Mixer.ChannelCount;

    /// <summary>Opens the sound device and starts playing the mix. If there is no device, sounds are inaudible.</summary>
    public void OpenDevice()
    {
        device = SoundDevice.Open(Mixer, logsFailure: !isDeviceRequested);
        isDeviceRequested = true;
    }

    /// <summary>
    /// Restarts the delay after which a missing device is opened. Called when the player connects one: it takes a moment until the system
    /// has made it the default device.
    /// </summary>
    public void ResetPatience()
    {
        idleSteps = 0;
        patience = MinPatience;
    }

    /// <summary>
    /// Closes the device if it has been idle for long, as after a restart of the system's sound service. Returns whether there is no device
    /// and it is time to open it. Called once per step, so the time during which the app is paused does not count.
    /// </summary>
    public bool CloseIfLost()
    {
        if (!IsDeviceMissing())
        {
            ResetPatience();
            return false;
        }
        idleSteps++;
        if (idleSteps < patience) return false;
        if (device is not null) CloseLostDevice(device);
        idleSteps = 0;
        patience = Math.Min(2 * patience, MaxPatience);
        return true;
    }

    /// <summary>Pauses or resumes the sound device.</summary>
    public void Pause(bool isPaused) => device?.Pause(isPaused);

    /// <summary>Starts recording the mix. Only works without a sound device.</summary>
    public Recording StartRecording() => recording = new();

    /// <summary>Stops the given recording. Has no effect if another recording has replaced it.</summary>
    public void StopRecording(Recording ended)
    {
        if (recording == ended) recording = null;
    }

    /// <summary>Mixes the sounds of one frame. Has no effect with a sound device, which requests samples on its own thread.</summary>
    public void Step()
    {
        if (device is not null) return;
        if (recording is null)
        {
            Mixer.Skip(SampleFramesPerStep, canBlock: !World.IsRealTime);
            return;
        }
        Mixer.Mix(stepBuffer, canBlock: true);
        recording.Add(stepBuffer);
    }

    public void Dispose() => device?.Dispose();

    // If not even the audio system could be started, it is only tried again if there has been a device before.
    bool IsDeviceMissing() =>
        device is null ? isDeviceRequested && (hasLostDevice || SoundDevice.IsSystemActive) : device.PollIdle();

    void CloseLostDevice(SoundDevice lost)
    {
        lost.Dispose();
        device = null;
        hasLostDevice = true;
        // Otherwise, all sounds that have started in the meantime would be heard at once.
        Mixer.Skip(idleSteps * SampleFramesPerStep, canBlock: false);
    }
}
