using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Plays a score round and round without end. Notes of the last bar ring on into the first, so there is no seam, and
/// all parts share one clock, so they stay together however often one is turned down and up again.
/// </summary>
public sealed class TunePlayer
{
    /// <summary>Volumes glide to their new value within about a quarter of a second.</summary>
    const float Glide = .0003f;

    /// <summary>Frames that are mixed with one step of the volumes.</summary>
    const int Stretch = 1024;

    /// <summary>So many seconds are ready before the first note is heard.</summary>
    const double Head = 4;

    readonly Score score;
    readonly List<(int At, int Part, Task<Audio> Audio, float Left, float Right)> notes = [];
    readonly List<(Audio Audio, int Done, int Part, float Left, float Right)> ringing = [];
    readonly float[] volumes, wanted;
    readonly int length;
    int now, next;

    public TunePlayer(Score score)
    {
        this.score = score;
        length = Audio.Length(score.Seconds);
        volumes = [.. score.Parts.Select(_ => 1f)];
        wanted = [.. volumes];
        Prepare();
    }

    public double Seconds => score.Seconds;
    public IReadOnlyList<string> Parts => [.. score.Parts.Select(part => part.Name)];

    /// <summary>Turns one part up or down while the tune goes on: 0 is silent, 1 as written.</summary>
    public void Turn(string part, float volume, bool atOnce = false)
    {
        int index = score.Parts.FindIndex(one => one.Name == part);
        wanted[index] = volume;
        if (atOnce) volumes[index] = volume;
    }

    /// <summary>
    /// The next stretch, left and right in turn. It may wait for a note, so call it ahead of the device and not from its callback.
    /// </summary>
    public void Read(Span<float> stereo)
    {
        stereo.Clear();
        for (int done = 0, frames = stereo.Length / 2; done < frames;)
        {
            while (next < notes.Count && notes[next].At <= now)
            {
                var note = notes[next++];
                ringing.Add((note.Audio.Result, 0, note.Part, note.Left, note.Right));
            }
            int until = Math.Min(next < notes.Count ? notes[next].At : length, now + Math.Min(Stretch, frames - done));
            Mix(stereo.Slice(2 * done, 2 * (until - now)));
            done += until - now;
            now = until;
            if (now == length) now = next = 0;
        }
    }

    void Mix(Span<float> stereo)
    {
        int frames = stereo.Length / 2;
        for (int n = ringing.Count - 1; n >= 0; n--)
        {
            var (sound, done, part, left, right) = ringing[n];
            var samples = sound.Samples.AsSpan(done, Math.Min(frames, sound.Samples.Length - done));
            float volume = volumes[part], step = (wanted[part] - volume) * Glide;
            for (int i = 0; i < samples.Length; i++)
            {
                float sample = samples[i] * volume;
                stereo[2 * i] += sample * left;
                stereo[2 * i + 1] += sample * right;
                volume += step;
            }
            if (done + frames >= sound.Samples.Length) ringing.RemoveAt(n);
            else ringing[n] = (sound, done + frames, part, left, right);
        }
        for (int part = 0; part < volumes.Length; part++)
            volumes[part] += (wanted[part] - volumes[part]) * Glide * frames;
    }

    /// <summary>
    /// Each note that occurs is made once, in the order in which they are needed. The tune is ready when its first
    /// seconds are; the rest is made on all cores while it plays.
    /// </summary>
    void Prepare()
    {
        var dice = new Dice(1);
        var wishes = new List<(double At, int Part, (string, int, int) Audio, double Loudness, double Place)>();
        for (int part = 0; part < score.Parts.Count; part++)
        {
            var player = score.Parts[part];
            // The band sits in a half circle; the deepest and the leading part stay in the middle.
            double place = part == 0 || player.Instrument.Name == "bass" ? 0 : (part % 2 == 0 ? 1 : -1) * .3;
            foreach (var note in player.Notes)
            {
                double seconds = Time(note.Start + note.Beats) - Time(note.Start);
                // Nobody plays like a clock: up to 5 ms early or late, and never twice equally loud.
                double at = Time(note.Start) + dice.Between(0, .01);
                int held = player.Instrument.Held ? (int)Math.Ceiling(Math.Max(.1, seconds) * 20) : 0;
                wishes.Add((at, part, (player.Instrument.Name, note.Key, held), player.Loudness * note.Loudness * dice.Between(.88, 1),
                    place));
            }
        }
        var sounds = new Dictionary<(string, int, int), Task<Audio>>();
        foreach (var (at, part, sound, loudness, place) in wishes.OrderBy(wish => wish.At))
        {
            if (!sounds.ContainsKey(sound))
                sounds[sound] = Task.Run(() => Instrument.Find(sound.Item1).Play(sound.Item2, sound.Item3 / 20.0));
            float loud = (float)(.32 * loudness);
            float left = loud * (float)(1 - Math.Max(0, place)), right = loud * (float)(1 + Math.Min(0, place));
            notes.Add((Math.Min((int)(at * Audio.Rate), length - 1), part, sounds[sound], left, right));
        }
        Task.WaitAll([.. notes.TakeWhile(note => note.At < Head * Audio.Rate).Select(note => note.Audio)]);
    }

    /// <summary>Beats to seconds, with the second half of each beat as late as the swing wants it.</summary>
    double Time(double beats)
    {
        double whole = Math.Floor(beats + 1e-6), part = beats - whole, half = .5 + .5 * score.Swing;
        return (whole + (part < .5 ? part * 2 * half : half + (part - .5) * 2 * (1 - half))) * 60 / score.Tempo;
    }

    /// <summary>
    /// One whole round as a loop, left and right in turn: all parts, or one as a stem. The round before it is played
    /// unheard, so that the ringing of its last notes lies where it belongs.
    /// </summary>
    public static float[] Render(Score score, string? part = null)
    {
        var player = new TunePlayer(score);
        foreach (string other in player.Parts.Where(other => part != null && other != part)) player.Turn(other, 0, atOnce: true);
        var round = new float[2 * player.length];
        player.Read(round);
        player.Read(round);
        return round;
    }
}
