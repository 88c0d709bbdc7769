using System.Globalization;
using System.Text;

namespace Toybox;

/// <summary>
/// Recorded or written input that is replayed in place of a player. Each line contains the time in seconds, the type of input and, for
/// touches, the pointer's id and its position. Positions are fractions of the screen size, from the lower left corner.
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
    /// <summary>Line of the script: an input event and the time at which it is sent.</summary>
    abstract record Line(double Seconds)
    {
        /// <summary>Text of the input event as it is written in a script, without the time. For example, <c>key Back</c>.</summary>
        public abstract string Command { get; }

        public abstract void Send();
    }

    sealed record KeyPress(double Seconds, Key Key) : Line(Seconds)
    {
        public override string Command => $"key {Key}";

        public override void Send()
        {
            Keyboard.Press(Key);
            Keyboard.Release(Key);
        }
    }

    /// <summary>
    /// Touch or mouse event. Its position is a fraction of the screen size. Only a release or a cancellation can have no position.
    /// </summary>
    sealed record Touch(double Seconds, PointerInput Pointer) : Line(Seconds)
    {
        Vector2? Pixel => Pointer.Position * Screen.Size;

        public override string Command
        {
            get
            {
                string command = $"{Pointer.Type.ToString().ToLowerInvariant()} {Pointer.Id}";
                if (Pointer.Position is not { } position) return command;
                return string.Create(CultureInfo.InvariantCulture, $"{command} {position.X:F5} {position.Y:F5}");
            }
        }

        public override void Send()
        {
            switch (Pointer.Type)
            {
                case PointerInput.Kind.Press: Pointers.Press(Pointer.Id, Pixel!.Value); break;
                case PointerInput.Kind.Move: Pointers.Move(Pointer.Id, Pixel!.Value); break;
                case PointerInput.Kind.Release: Pointers.Release(Pointer.Id, Pixel); break;
                case PointerInput.Kind.Cancel: Pointers.Cancel(Pointer.Id); break;
            }
        }
    }

    readonly List<Line> lines = [];

    // Time at which the replay or the recording started.
    double? start;

    // Index of the next line to send.
    int nextLineIndex;

    public bool IsDone => nextLineIndex == lines.Count;

    /// <summary>Reads a script from text. Empty lines and lines that begin with # are ignored.</summary>
    /// <exception cref="FormatException">A line is invalid. The message contains its number.</exception>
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

    /// <summary>Records all touches and key presses until <see cref="StopRecording"/> is called.</summary>
    public static InputScript StartRecording()
    {
        var script = new InputScript { start = Time.UnscaledNow };
        Pointers.InputReceived += script.RecordPointer;
        Keyboard.KeyPressed += script.RecordKey;
        return script;
    }

    /// <summary>Ends the recording that <see cref="StartRecording"/> has started.</summary>
    public void StopRecording()
    {
        Pointers.InputReceived -= RecordPointer;
        Keyboard.KeyPressed -= RecordKey;
        start = null;
    }

    /// <summary>Replays all touches and key presses that are due. Called once per frame.</summary>
    public void SendInput()
    {
        // Input that was recorded between two frames is sent in the later frame.
        start ??= Time.UnscaledNow - Time.FrameSeconds;
        while (nextLineIndex < lines.Count && lines[nextLineIndex].Seconds < Time.UnscaledNow - start - Time.Tolerance)
        {
            lines[nextLineIndex].Send();
            nextLineIndex++;
        }
    }

    /// <summary>Writes the script as text, in the format of <see cref="Parse"/>.</summary>
    public override string ToString()
    {
        var text = new StringBuilder();
        foreach (var line in lines) text.Append(CultureInfo.InvariantCulture, $"{line.Seconds:F3} {line.Command}\n");
        return text.ToString();
    }

    // Returns null if the line is invalid.
    static Line? ParseLine(string[] words)
    {
        if (words.Length < 3 || !TryParseNumber(words[0], out float seconds)) return null;
        if (words[1] == "key")
        {
            bool isKnownKey = Enum.TryParse<Key>(words[2], ignoreCase: true, out var key);
            return isKnownKey ? new KeyPress(seconds, key) : null;
        }
        if (!Enum.TryParse<PointerInput.Kind>(words[1], ignoreCase: true, out var type)) return null;
        if (!int.TryParse(words[2], out int pointerId)) return null;
        Vector2? position = null;
        if (words.Length >= 5 && TryParseNumber(words[3], out float x) && TryParseNumber(words[4], out float y)) position = new(x, y);
        bool needsPosition = type is PointerInput.Kind.Press or PointerInput.Kind.Move;
        return needsPosition && position is null ? null : new Touch(seconds, new(type, pointerId, position));
    }

    static bool TryParseNumber(string word, out float number) =>
        float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out number);

    // Time since the start, measured in the middle of the current frame, so that rounding errors cannot move the input to another frame.
    double ElapsedSeconds => Time.UnscaledNow - start!.Value + Time.FrameSeconds / 2;

    void RecordPointer(PointerInput pointer) =>
        lines.Add(new Touch(ElapsedSeconds, pointer with { Position = pointer.Position / Screen.Size }));

    void RecordKey(Key key) => lines.Add(new KeyPress(ElapsedSeconds, key));
}
