using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Toybox;

/// <summary>Audio output device of the system, which calls the mixer on the audio thread.</summary>
sealed unsafe class SoundDevice : IDisposable
{
    /// <summary>Buffer size: maximum number of sample frames that are mixed at once. Devices rarely request more.</summary>
    const int BufferFrames = 4096;

    const string PipeWire = "pipewire";

    /// <summary>Whether the current audio thread has already requested samples.</summary>
    [ThreadStatic]
    static bool isThreadPrepared;

    readonly Mixer mixer;
    readonly float[] buffer = GC.AllocateArray<float>(Mixer.ChannelCount * BufferFrames, pinned: true);
    GCHandle self;
    SDL_AudioDeviceID device;
    SDL_AudioStream* stream;

    bool isPipeWire;

    // Set on the audio thread.
    volatile bool hasRequested;

    SoundDevice(Mixer mixer)
    {
        this.mixer = mixer;
        self = GCHandle.Alloc(this);
    }

    /// <summary>Whether the audio system is active, so that devices that are connected later can be opened.</summary>
    public static bool IsSystemActive => SDL_WasInit(SDL_InitFlags.SDL_INIT_AUDIO) != 0;

    /// <summary>Opens the default audio output device. Returns null if there is none.</summary>
    /// <param name="logsFailure">Whether to write to the log if there is no device.</param>
    public static SoundDevice? Open(Mixer mixer, bool logsFailure)
    {
        var opened = new SoundDevice(mixer);
        if (opened.Start()) return opened;
        if (logsFailure) Log.Info($"[Sound] Nothing will be heard: {SDL_GetError()}");
        // The audio system stays active, so that it reports devices that are connected later.
        opened.Close();
        return null;
    }

    /// <summary>
    /// Returns whether the device has requested no samples since the last call, as after a restart of PipeWire. Always false with other
    /// sound services, since closing an idle device could then block.
    /// </summary>
    public bool PollIdle()
    {
        bool isIdle = isPipeWire && !hasRequested;
        hasRequested = false;
        return isIdle;
    }

    public void Pause(bool isPaused)
    {
        if (isPaused) SDL_PauseAudioDevice(device);
        else SDL_ResumeAudioDevice(device);
    }

    /// <summary>Closes the audio device. It then no longer calls the mixer.</summary>
    public void Dispose()
    {
        if (!self.IsAllocated) return;
        Close();
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    // Suppresses the messages of the Linux sound library, which would print eight lines to the terminal if there is no sound card. A single
    // log entry is sufficient.
    static void SilenceLinuxSoundLibrary()
    {
        if (NativeLibrary.TryLoad("libasound.so.2", out nint library)
            && NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out nint setHandler))
            ((delegate* unmanaged<delegate* unmanaged<void>, int>)setHandler)(&Ignore);

        [UnmanagedCallersOnly]
        static void Ignore() { }
    }

    bool Start()
    {
        var format = new SDL_AudioSpec
        {
            format = SDL_AudioFormat.SDL_AUDIO_F32LE,
            channels = Mixer.ChannelCount,
            freq = Synth.Audio.SampleRate,
        };
        SilenceLinuxSoundLibrary();
        if (!IsSystemActive && !SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) return false;
        device = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format);
        if (device == 0 && MissesDefaultDevice())
        {
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
            if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) return false;
            device = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format);
        }
        if (device == 0) return false;
        isPipeWire = SDL_GetCurrentAudioDriver() == PipeWire;
        // While PipeWire is being restarted, no other driver may take the sound card.
        if (isPipeWire) SDL_SetHint(SDL_HINT_AUDIO_DRIVER, PipeWire);
        stream = SDL_CreateAudioStream(&format, dst_spec: null);
        return stream != null && SDL_SetAudioStreamGetCallback(stream, &HandleStreamRequest, GCHandle.ToIntPtr(self))
            && SDL_BindAudioStream(device, stream);
    }

    // With PipeWire, SDL does not notice that the first device that is connected becomes the default, until the audio system is restarted.
    static bool MissesDefaultDevice()
    {
        if (SDL_GetCurrentAudioDriver() != PipeWire) return false;
        int count = 0;
        SDL_free(SDL_GetAudioPlaybackDevices(&count));
        return count > 0;
    }

    void Close()
    {
        if (stream != null) SDL_DestroyAudioStream(stream);
        if (device != 0) SDL_CloseAudioDevice(device);
        self.Free();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void HandleStreamRequest(nint self, SDL_AudioStream* stream, int neededBytes, int totalBytes) =>
        ((SoundDevice)GCHandle.FromIntPtr(self).Target!).FillStream(stream, neededBytes / (Mixer.ChannelCount * sizeof(float)));

    void FillStream(SDL_AudioStream* stream, int frames)
    {
        hasRequested = true;
        bool isFirstRequest = !isThreadPrepared;
        if (isFirstRequest) PrepareThread();
        while (frames > 0)
        {
            int count = Math.Min(frames, BufferFrames);
            var samples = buffer.AsSpan(0, Mixer.ChannelCount * count);
            mixer.Mix(samples, canBlock: false);
            if (isFirstRequest) FadeIn(samples);
            fixed (float* start = buffer) SDL_PutAudioStreamData(stream, (nint)start, Mixer.ChannelCount * count * sizeof(float));
            frames -= count;
        }
    }

    // Raises the priority, which not all audio drivers do. Otherwise, the sound stutters on a busy computer.
    static void PrepareThread()
    {
        isThreadPrepared = true;
        SDL_SetCurrentThreadPriority(SDL_ThreadPriority.SDL_THREAD_PRIORITY_TIME_CRITICAL);
    }

    // Prevents a click if sounds are already playing when the device starts.
    static void FadeIn(Span<float> stereo)
    {
        for (int i = 0; i < stereo.Length; i++) stereo[i] *= (float)i / stereo.Length;
    }
}
