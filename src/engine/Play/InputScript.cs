using System.Globalization;
using System.Text;

namespace Toybox;

/// <summary>
/// Touches that were recorded or written down, played again in place of a person. Each line holds the seconds since the start, what
/// happens, and for fingers their number and place in the picture, from 0 to 1 from the lower left:
/// <code>
/// # drag a brick to the peg
/// 0.50 press 1 0.25 0.10
/// 0.90 move 1 0.60 0.45
/// 1.00 release 1
/// 2.00 key Back
/// </code>
/// </summary>
public sealed class InputScript : IInputSimulator
{
    readonly record struct Line(double Seconds, PointerInput Move, Key? Key = null);

    readonly List<Line> lines = [];
    double? start;
    int next;

    public bool IsDone => next == lines.Count;

    /// <exception cref="FormatException">A line is not understood; the message says which.</exception>
    public static InputScript Parse(string text)
    {
        var script = new InputScript();
        int number = 0;
        foreach (string line in text.Split('\n'))
        {
            number++;
            string[] words = line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (words is [] || words[0].StartsWith('#')) continue;
            script.lines.Add(ParseLine(words)
                ?? throw new FormatException($"Line {number} of the play script is not understood: {line.Trim()}"));
        }
        return script;
    }

    /// <summary>Writes down all that fingers and keys do from now on, until <see cref="Stop"/>.</summary>
    public static InputScript Record()
    {
        var script = new InputScript { start = Time.UnscaledNow };
        Pointers.InputReceived += script.RecordKey;
        Keyboard.KeyPressed += script.RecordKey;
        return script;
    }

    public void Stop()
    {
        Pointers.InputReceived -= RecordKey;
        Keyboard.KeyPressed -= RecordKey;
        start = null;
    }

    public void SendInput()
    {
        // What was said between two frames belongs to the second one.
        start ??= Time.UnscaledNow - Time.Step;
        for (; next < lines.Count && lines[next].Seconds < Time.UnscaledNow - start - Time.Tolerance; next++)
        {
            var (_, move, key) = lines[next];
            switch (move.Type)
            {
                case var _ when key is { } struck:
                    Keyboard.Press(struck);
                    Keyboard.Release(struck);
                    break;
                case PointerInput.Kind.Press: Pointers.Press(move.Id, ToPixel(move)); break;
                case PointerInput.Kind.Move: Pointers.Move(move.Id, ToPixel(move)); break;
                case PointerInput.Kind.Release: Pointers.Release(move.Id, move.Position is null ? null : ToPixel(move)); break;
                case PointerInput.Kind.Cancel: Pointers.Cancel(move.Id); break;
            }
        }
    }

    public override string ToString()
    {
        var text = new StringBuilder();
        foreach (var (seconds, move, key) in lines)
        {
            text.Append(CultureInfo.InvariantCulture, $"{seconds:F3} ");
            if (key is { } struck) text.Append(CultureInfo.InvariantCulture, $"key {struck}");
            else text.Append(CultureInfo.InvariantCulture, $"{move.Type.ToString().ToLowerInvariant()} {move.Id}");
            if (key is null && move.Position is { } position) text.Append(CultureInfo.InvariantCulture,
                $" {position.X:F5} {position.Y:F5}");
            text.Append('\n');
        }
        return text.ToString();
    }

    static Vector2 ToPixel(PointerInput move) => move.Position!.Value * Screen.Size;

    static Line? ParseLine(string[] words)
    {
        if (words.Length < 3 || !Number(words[0], out float seconds)) return null;
        if (words[1] == "key") return Enum.TryParse<Key>(words[2], ignoreCase: true, out var key) ? new(seconds, default, key) : null;
        if (!Enum.TryParse<PointerInput.Kind>(words[1], ignoreCase: true, out var what) || !int.TryParse(words[2], out int pointerId))
            return null;
        Vector2? position = words.Length >= 5 && Number(words[3], out float x) && Number(words[4], out float y) ? new(x, y) : null;
        return position is null && what is PointerInput.Kind.Press or PointerInput.Kind.Move
            ? null : new(seconds, new(what, pointerId, position));
    }

    static bool Number(string word, out float number) => float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out number);

    // In the midst of a frame, where rounding cannot move it to another one.
    double ElapsedSeconds => Time.UnscaledNow - start!.Value + Time.Step / 2;

    void RecordKey(PointerInput move) => lines.Add(new(ElapsedSeconds, move with { Position = move.Position / Screen.Size }));

    void RecordKey(Key key) => lines.Add(new(ElapsedSeconds, default, key));
}
