using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Toybox;

/// <summary>The speakers. To have none is normal.</summary>
sealed unsafe class SoundDevice : IDisposable
{
    /// <summary>Frames that are mixed in one go; hardly any device asks for more.</summary>
    const int Piece = 4096;

    readonly Mixer mixer;
    readonly float[] buffer = GC.AllocateArray<float>(2 * Piece, pinned: true);
    GCHandle self;
    SDL_AudioDeviceID device;
    SDL_AudioStream* stream;

    SoundDevice(Mixer mixer) => (this.mixer, self) = (mixer, GCHandle.Alloc(this));

    public static SoundDevice? Open(Mixer mixer)
    {
        var made = new SoundDevice(mixer);
        if (made.Start()) return made;
        Log.Info($"[Sound] Nothing will be heard: {SDL_GetError()}");
        made.Dispose();
        return null;
    }

    public void Pause(bool isPaused)
    {
        if (isPaused) SDL_PauseAudioDevice(device);
        else SDL_ResumeAudioDevice(device);
    }

    /// <summary>After this the mixer is not called any more.</summary>
    public void Dispose()
    {
        if (!self.IsAllocated) return;
        if (stream != null) SDL_DestroyAudioStream(stream);
        if (device != 0) SDL_CloseAudioDevice(device);
        self.Free();
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    // Without a sound card it would print eight lines on the terminal. The log says it in one.
    static void SilenceLinuxSoundLibrary()
    {
        if (NativeLibrary.TryLoad("libasound.so.2", out nint library)
            && NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out nint set))
            ((delegate* unmanaged<delegate* unmanaged<void>, int>)set)(&Ignore);

        [UnmanagedCallersOnly]
        static void Ignore() { }
    }

    bool Start()
    {
        var form = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_F32LE, channels = 2, freq = Synth.Audio.Rate };
        SilenceLinuxSoundLibrary();
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) return false;
        device = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &form);
        if (device == 0) return false;
        stream = SDL_CreateAudioStream(&form, null);
        return stream != null && SDL_SetAudioStreamGetCallback(stream, &FillStream, GCHandle.ToIntPtr(self))
            && SDL_BindAudioStream(device, stream);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void FillStream(nint self, SDL_AudioStream* stream, int wanted, int total) =>
        ((SoundDevice)GCHandle.FromIntPtr(self).Target!).FillStream(stream, wanted / (2 * sizeof(float)));

    void FillStream(SDL_AudioStream* stream, int frames)
    {
        while (frames > 0)
        {
            int count = Math.Min(frames, Piece);
            mixer.Mix(buffer.AsSpan(0, 2 * count), mayWait: false);
            fixed (float* start = buffer) SDL_PutAudioStreamData(stream, (nint)start, 2 * count * sizeof(float));
            frames -= count;
        }
    }
}
