using Toybox.Synth;

namespace Toybox;

/// <summary>Audio output for the mix: the sound device, a recording or nothing.</summary>
sealed class SoundOutput : IDisposable
{
    // Number of steps for which a device may be idle before it is reopened for the first time. Wireless headphones can take a second or two
    // to start.
    const int MinPatience = 180;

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
    /// Closes the device if it has been idle for long, as after a restart of the system's sound service. Returns whether it is time to open
    /// the device again. Called once per step, so the time during which the app is paused does not count.
    /// </summary>
    public bool CloseIfLost()
    {
        if (!IsDeviceLost())
        {
            idleSteps = 0;
            patience = MinPatience;
            return false;
        }
        idleSteps++;
        if (idleSteps < patience) return false;
        idleSteps = 0;
        if (device is not null) CloseLostDevice(device);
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

    // Once the audio system is active again, it reports new devices itself.
    bool IsDeviceLost() => device is null ? hasLostDevice && !SoundDevice.IsSystemActive : device.PollIdle();

    void CloseLostDevice(SoundDevice lost)
    {
        lost.Dispose();
        device = null;
        hasLostDevice = true;
        // Otherwise, all sounds that have started in the meantime would be heard at once.
        Mixer.Skip(patience * SampleFramesPerStep, canBlock: false);
        // Opening the device delays a frame, so it is tried less and less often if it does not help.
        patience *= 2;
    }
}
