using System.Runtime.CompilerServices;
using Toybox.Synth;

namespace Toybox;

/// <summary>
/// One sound on its way. Play sets what is wanted; the mixer, which may run on the thread of the sound device, follows smoothly.
/// </summary>
public sealed class PlayingSound : IShared
{
    internal enum Stage { Waiting, Sounding, Ended }

    /// <summary>The share of the way to a new volume that one chunk covers: steps of play are not heard as steps.</summary>
    const float VolumeSmoothing = .4f;

    /// <summary>Neither mixed nor heard below this.</summary>
    const float Silence = 1e-5f;

    readonly SoundClip clip;
    Audio? audio;
    ITunePlayer? player;
    Dictionary<string, float>? partVolumes;
    float left;
    float right;
    float speed = 1;
    double position;
    readonly long start;

    /// <summary>Who of the band began last; the same for all its members.</summary>
    readonly StrongBox<PlayingSound?> newestInGroup;

    long reached;
    int seek = -1;
    volatile int stage;
    volatile bool isHeld;
    volatile bool isStopping;
    volatile float targetLeft;
    volatile float targetRight;
    volatile float rate = 1;

    // The last two frames of a tune that were read: a changed pitch needs them again.
    readonly float[] previousFrames = new float[4];
    int read = -1;

    /// <param name="mate">Plays in the same band: whoever of them begins second joins the other in the middle of the tune.</param>
    internal PlayingSound(SoundClip clip, SoundBus bus, long start, bool loops, PlayingSound? mate = null)
    {
        (this.clip, Bus, this.start, Loops, newestInGroup) = (clip, bus, start, loops, mate?.newestInGroup ?? new());
        Open();
    }

    public SoundClip Clip => clip;

    internal long Start => start;

    public string Name => Group?.Name ?? clip.Name;

    public bool Loops { get; }

    /// <summary>Its own volume, besides that of its group and its bus.</summary>
    public float Volume { get; set; } = 1;

    public float Pitch { get; set; } = 1;

    /// <summary>False as soon as it has been told to stop.</summary>
    public bool IsPlaying => !isStopping && State != Stage.Ended;

    /// <summary>
    /// False for one that plays too far beside the picture to be heard, or that had to keep quiet before somebody began to play.
    /// </summary>
    public bool IsAudible => Audibility > 0 && !IsSkipped;

    public bool IsPaused { get => isHeld; set => isHeld = value; }

    /// <summary>Seconds from its beginning.</summary>
    public double Position
    {
        get
        {
            int wanted = Volatile.Read(ref seek);
            double at = wanted >= 0 ? wanted : Volatile.Read(ref position);
            return (at < 1 ? 0 : at % clip.Length) / Audio.Rate;
        }
        set => Volatile.Write(ref seek, Math.Max(0, (int)Math.Round(value * Audio.Rate)));
    }

    internal Stage State => (Stage)stage;

    /// <summary>When this round will be over, by the clock of the sounds.</summary>
    internal double End => (reached + (clip.Length - position % clip.Length) / Math.Max(rate, .01)) / Audio.Rate;

    internal SoundGroup? Group { get; init; }

    internal SoundSource? Source { get; init; }

    internal SoundBus Bus { get; }

    /// <summary>What it follows; none if it is heard alike everywhere.</summary>
    public Transform? FollowTarget { get; internal init; }

    /// <summary>What it comes from, whether it follows that or not.</summary>
    internal Transform? Emitter => Source?.Transform ?? FollowTarget;

    /// <summary>It ends with this scene: that of its place, or the world of its own whose code has started it.</summary>
    internal Scene? OwnerScene { get; init; }

    internal SceneLifetime Lifetime { get; init; }

    /// <summary>Where it was when its object went.</summary>
    internal Vector3 LastPosition { get; set; }

    /// <summary>One of a group, from somewhere in the world.</summary>
    internal bool IsInWorld { get; init; }

    internal float Audibility => SoundAttenuation.Audibility(IsInWorld ? LastPosition : null, Source?.Object.Scene ?? OwnerScene);

    internal Fade Fade { get; } = new();

    /// <summary>It has given way to others. A short sound does not come back.</summary>
    internal bool IsSuppressed { get; set; }

    /// <summary>What <see cref="VoiceLimiter"/> has left of it.</summary>
    internal float LimiterGain { get; set; } = 1;

    /// <summary>A finger has come down or gone up since it had to keep quiet. It keeps its time, and is in the way of nothing.</summary>
    internal bool IsSkipped { get; set; }

    internal bool HasReportedStart { get; set; }

    internal bool IsShort => !Loops && clip.Kind is not SoundKind.Music;

    /// <summary>On its way out for good.</summary>
    internal bool IsLeaving => !IsPlaying || Fade.StopsSound;

    internal float CurrentGain { get; private set; }

    internal float Rate => rate;

    public void Stop() => isStopping = true;

    public void FadeOut(float seconds)
    {
        if (seconds <= 0) Stop();
        else Fade.Out(seconds, Sound.Now);
    }

    /// <summary>From silence up to its volume.</summary>
    public void FadeIn(float seconds) => Fade.In(seconds, Sound.Now);

    /// <summary>Turns one player of a tune up or down; the tune goes on.</summary>
    public void SetPartVolume(string part, float volume)
    {
        (partVolumes ??= [])[part] = volume;
        player?.SetPartVolume(part, volume);
    }

    /// <summary>A tune that has just become ready gets its players; this cannot wait for the mixer, which allocates nothing.</summary>
    internal void Open()
    {
        if (player is not null || clip.ReadyTune is not { } tune) return;
        var opened = tune.Open();
        foreach (var (part, volume) in partVolumes ?? []) opened.SetPartVolume(part, volume, atOnce: true);
        Volatile.Write(ref player, opened);
    }

    /// <summary>What the mixer should come to.</summary>
    internal void SetTargets(float left, float right, float rate)
    {
        CurrentGain = isHeld ? 0 : MathF.Max(left, right);
        (targetLeft, targetRight) = IsSuppressed ? (0, 0) : (left, right);
        this.rate = Math.Clamp(rate, 0, Mixer.MaxRate);
    }

    /// <summary>Lets time pass without a sound: the same steps as in <see cref="Mix"/>.</summary>
    internal void Skip(long now, int frames, bool mayWait)
    {
        if (isStopping) stage = (int)Stage.Ended;
        if (stage == (int)Stage.Ended || start >= now + frames) return;
        int late = (int)Math.Max(0, start - now);
        Begin(now + late);
        if (!isHeld) Advance(now + late, frames - late);
        // Whether a loop is over nobody asks, so it need not be made.
        if (Loops) return;
        if (clip.ExpectedSeconds is null && !clip.IsLengthKnown && !mayWait && !clip.Prepare().IsCompleted) return;
        if (position >= (clip.ExpectedSeconds * Audio.Rate ?? clip.Length)) stage = (int)Stage.Ended;
    }

    /// <summary>Adds the next frames to the mix, left and right in turn.</summary>
    internal void Mix(Span<float> stereo, long now, Span<float> scratch, bool mayWait)
    {
        if (isStopping && stage == (int)Stage.Waiting) stage = (int)Stage.Ended;
        if (stage == (int)Stage.Ended || start >= now + stereo.Length / 2 || !IsReady(mayWait)) return;
        int late = (int)Math.Max(0, start - now);
        stereo = stereo[(2 * late)..];
        now += late;
        // A short sound brings a beginning of its own; that of a loop is as loud as its end.
        if (Begin(now)) (left, right) = position == 0 && audio is not { Loops: true } ? (targetLeft, targetRight) : (0, 0);

        int frames = stereo.Length / 2;
        // What stands still fades at the pace that it had; so does the last moment of a tune that is not repeated.
        if (rate >= .01f) speed = rate;
        bool ends = isStopping || isHeld || rate < .01f || !Loops && audio is null && position + 2 * speed * frames >= clip.Length;
        float nextLeft = ends ? 0 : left + VolumeSmoothing * (targetLeft - left);
        float nextRight = ends ? 0 : right + VolumeSmoothing * (targetRight - right);
        if (left + right + nextLeft + nextRight > Silence)
        {
            float change = 1f / frames;
            if (audio is not null) AddAudio(audio.Samples, stereo, (nextLeft - left) * change, (nextRight - right) * change);
            else AddTune(stereo, (nextLeft - left) * change, (nextRight - right) * change, scratch, mayWait);
        }
        left = nextLeft;
        right = nextRight;
        if (isStopping) stage = (int)Stage.Ended;
        else if (!isHeld)
        {
            Advance(now, frames);
            int length = audio?.Samples.Length ?? clip.Length;
            if (position < length) return;
            if (!Loops) stage = (int)Stage.Ended;
            // The player of a tune has begun the next round, and goes on from there.
            else
            {
                position = position % length;
                read = read - length;
            }
        }
    }

    bool IsReady(bool mayWait)
    {
        if (audio is not null || Volatile.Read(ref player) is not null) return true;
        if (mayWait) clip.Finish();
        audio = clip.ReadyAudio;
        if (mayWait) Open();
        return audio is not null || Volatile.Read(ref player) is not null;
    }

    /// <summary>True if this is its first moment, or the first after a leap.</summary>
    bool Begin(long now)
    {
        bool isNew = stage == (int)Stage.Waiting;
        if (isNew)
        {
            // The other may have been mixed already in this round, or may have just stopped.
            if (newestInGroup.Value is { } other) position = Math.Max(0, other.position + (now - other.reached) * other.rate);
            newestInGroup.Value = this;
            stage = (int)Stage.Sounding;
        }
        int wanted = Interlocked.Exchange(ref seek, -1);
        if (wanted < 0) return isNew;
        position = Loops ? wanted % clip.Length : wanted;
        return true;
    }

    void Advance(long now, int frames)
    {
        reached = now + frames;
        Volatile.Write(ref position, position + (double)rate * frames);
    }

    void AddAudio(float[] samples, Span<float> stereo, float leftChange, float rightChange)
    {
        float loudLeft = left;
        float loudRight = right;
        double at = position % samples.Length;
        double step = speed;
        for (int i = 0; i + 1 < stereo.Length; i += 2)
        {
            int index = (int)at;
            if (index >= samples.Length)
            {
                if (!Loops) return;
                at -= samples.Length;
                index -= samples.Length;
            }
            float sample = samples[index];
            float part = (float)(at - index);
            if (part > 0)
            {
                int next = index + 1;
                float following = next < samples.Length ? samples[next] : Loops ? samples[0] : 0;
                sample += part * (following - sample);
            }
            stereo[i] += sample * loudLeft;
            stereo[i + 1] += sample * loudRight;
            loudLeft += leftChange;
            loudRight += rightChange;
            at += step;
        }
    }

    void AddTune(Span<float> stereo, float leftChange, float rightChange, Span<float> scratch, bool mayWait)
    {
        int frames = stereo.Length / 2;
        int first = (int)position;
        int last = (int)(position + (double)speed * (frames - 1)) + 1;
        var piece = scratch[..(2 * (last - first + 1))];
        int known = read - first;
        if (known is >= 0 and <= 2) previousFrames.AsSpan(4 - 2 * known).CopyTo(piece);
        else known = 0;
        if (2 * known < piece.Length) player!.Read((first + known) % clip.Length, piece[(2 * known)..], mayWait);
        piece[^4..].CopyTo(previousFrames);
        read = last + 1;

        float loudLeft = left;
        float loudRight = right;
        double at = position - first;
        for (int i = 0; i < frames; i++)
        {
            int index = 2 * (int)at;
            float part = (float)(at - (int)at);
            stereo[2 * i] += loudLeft * (piece[index] + part * (piece[index + 2] - piece[index]));
            stereo[2 * i + 1] += loudRight * (piece[index + 1] + part * (piece[index + 3] - piece[index + 1]));
            loudLeft += leftChange;
            loudRight += rightChange;
            at += speed;
        }
    }
}
