using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>
/// A score with all its notes made. Each note that occurs is made once, in the order in which they are needed. The tune is ready when its
/// first seconds are; the rest is made on all cores while it plays.
/// </summary>
public sealed class Tune : ITune
{
    /// <summary>How many seconds are ready before the first note is heard.</summary>
    const double Head = 4;

    readonly float[] volumes;

    public Tune(Score score)
    {
        Length = Audio.Length(score.Seconds);
        Parts = [.. score.Parts.Select(part => part.Name)];
        volumes = [.. score.Parts.Select(_ => 1f)];
        Notes = ScheduleNotes(score);
        Task.WaitAll([.. Notes.TakeWhile(note => note.At < Head * Audio.Rate).Select(note => note.Audio)]);
    }

    Tune(Tune whole, float[] volumes) => (Length, Parts, Notes, this.volumes) = (whole.Length, whole.Parts, whole.Notes, volumes);

    public int Length { get; }

    public IReadOnlyList<string> Parts { get; }

    /// <summary>In the order of time, with the loudness for each ear.</summary>
    internal (int At, int Part, Task<Audio> Audio, float Left, float Right)[] Notes { get; }

    /// <summary>The same notes, but only some players are heard from the start.</summary>
    public Tune WithParts(Func<int, bool> plays) => new(this, [.. Parts.Select((_, part) => plays(part) ? 1f : 0)]);

    public ITunePlayer Open() => new TunePlayer(this, [.. volumes]);

    /// <summary>
    /// One whole round as a loop, left and right in turn: all who play, or one as a stem. The round before it is played unheard, so that
    /// the ringing of its last notes lies where it belongs.
    /// </summary>
    public float[] Render(string? part = null)
    {
        var player = new TunePlayer(this, [.. volumes.Select((volume, one) => part is null || Parts[one] == part ? volume : 0)]);
        var round = new float[2 * Length];
        player.Read(0, round, mayWait: true);
        player.Read(0, round, mayWait: true);
        return round;
    }

    static (int, int, Task<Audio>, float, float)[] ScheduleNotes(Score score)
    {
        var random = new SeededRandom(1);
        var wishes = new List<(double At, int Part, (string, int, int) Audio, double Loudness, double Place)>();
        for (int part = 0; part < score.Parts.Count; part++)
        {
            var player = score.Parts[part];
            // The band sits in a half circle; the deepest and the leading part stay in the middle.
            double place = part == 0 || player.Instrument.Name == "bass" ? 0 : (part % 2 == 0 ? 1 : -1) * .3;
            foreach (var note in player.Notes)
            {
                double seconds = ToSeconds(score, note.Start + note.Beats) - ToSeconds(score, note.Start);
                // Nobody plays like a clock: up to 10 ms late, and never twice equally loud.
                double at = ToSeconds(score, note.Start) + random.Range(0, .01);
                int held = player.Instrument.Held ? (int)Math.Ceiling(Math.Max(.1, seconds) * 20) : 0;
                wishes.Add((at, part, (player.Instrument.Name, note.Key, held), player.Loudness * note.Loudness * random.Range(.88, 1),
                    place));
            }
        }
        var sounds = new Dictionary<(string, int, int), Task<Audio>>();
        var notes = new List<(int, int, Task<Audio>, float, float)>();
        int length = Audio.Length(score.Seconds);
        foreach (var (at, part, sound, loudness, place) in wishes.OrderBy(wish => wish.At))
        {
            if (!sounds.ContainsKey(sound))
                sounds[sound] = BackgroundWork.Run(() => Instrument.Find(sound.Item1).Play(sound.Item2, sound.Item3 / 20.0));
            float loud = (float)(.32 * loudness);
            float left = loud * (float)(1 - Math.Max(0, place));
            float right = loud * (float)(1 + Math.Min(0, place));
            notes.Add((Math.Min((int)(at * Audio.Rate), length - 1), part, sounds[sound], left, right));
        }
        return [.. notes];
    }

    /// <summary>Beats to seconds, with the second half of each beat as late as the swing wants it.</summary>
    static double ToSeconds(Score score, double beats)
    {
        double whole = Math.Floor(beats + 1e-6);
        double part = beats - whole;
        double half = .5 + .5 * score.Swing;
        return (whole + (part < .5 ? part * 2 * half : half + (part - .5) * 2 * (1 - half))) * 60 / score.Tempo;
    }
}
