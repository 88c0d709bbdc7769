using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Toybox;

/// <summary>Audio output device of the system. It calls the mixer on the audio thread.</summary>
sealed unsafe class SoundDevice : IDisposable
{
    /// <summary>Maximum number of sample frames that are mixed at once. Devices rarely request more.</summary>
    const int BufferFrames = 4096;

    readonly Mixer mixer;
    readonly float[] buffer = GC.AllocateArray<float>(Mixer.ChannelCount * BufferFrames, pinned: true);
    GCHandle self;
    SDL_AudioDeviceID device;
    SDL_AudioStream* stream;

    SoundDevice(Mixer mixer)
    {
        this.mixer = mixer;
        self = GCHandle.Alloc(this);
    }

    /// <summary>Opens the default sound device. Returns null if there is none.</summary>
    public static SoundDevice? Open(Mixer mixer)
    {
        var opened = new SoundDevice(mixer);
        if (opened.Start()) return opened;
        Log.Info($"[Sound] Nothing will be heard: {SDL_GetError()}");
        opened.Dispose();
        return null;
    }

    public void Pause(bool isPaused)
    {
        if (isPaused) SDL_PauseAudioDevice(device);
        else SDL_ResumeAudioDevice(device);
    }

    /// <summary>Closes the device, which then no longer calls the mixer.</summary>
    public void Dispose()
    {
        if (!self.IsAllocated) return;
        if (stream != null) SDL_DestroyAudioStream(stream);
        if (device != 0) SDL_CloseAudioDevice(device);
        self.Free();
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
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) return false;
        device = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format);
        if (device == 0) return false;
        stream = SDL_CreateAudioStream(&format, dst_spec: null);
        return stream != null && SDL_SetAudioStreamGetCallback(stream, &HandleStreamRequest, GCHandle.ToIntPtr(self))
            && SDL_BindAudioStream(device, stream);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void HandleStreamRequest(nint self, SDL_AudioStream* stream, int neededBytes, int totalBytes) =>
        ((SoundDevice)GCHandle.FromIntPtr(self).Target!).FillStream(stream, neededBytes / (Mixer.ChannelCount * sizeof(float)));

    void FillStream(SDL_AudioStream* stream, int frames)
    {
        while (frames > 0)
        {
            int count = Math.Min(frames, BufferFrames);
            mixer.Mix(buffer.AsSpan(0, Mixer.ChannelCount * count), canBlock: false);
            fixed (float* start = buffer) SDL_PutAudioStreamData(stream, (nint)start, Mixer.ChannelCount * count * sizeof(float));
            frames -= count;
        }
    }
}
