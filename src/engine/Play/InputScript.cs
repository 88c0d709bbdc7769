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
    readonly List<InputEvent> events = [];

    // Time at which the replay or the recording started.
    double? start;

    // Index of the next event to send.
    int nextIndex;

    public bool IsDone => nextIndex == events.Count;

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
            script.events.Add(InputEvent.Parse(words)
                ?? throw new FormatException($"Line {number} of the play script is not understood: {line.Trim()}"));
        }
        return script;
    }

    /// <summary>Records all touches and key presses until <see cref="StopRecording"/> is called.</summary>
    public static InputScript StartRecording()
    {
        var script = new InputScript { start = Time.UnscaledNow };
        PointerQueue.InputReceived += script.RecordPointer;
        Keyboard.KeyPressed += script.RecordKey;
        return script;
    }

    /// <summary>Ends the recording that <see cref="StartRecording"/> has started.</summary>
    public void StopRecording()
    {
        PointerQueue.InputReceived -= RecordPointer;
        Keyboard.KeyPressed -= RecordKey;
        start = null;
    }

    /// <summary>Replays all touches and key presses that are due. Called once per frame.</summary>
    public void SendInput()
    {
        // Input that was recorded between two frames is sent in the later frame.
        start ??= Time.UnscaledNow - Time.FrameSeconds;
        while (nextIndex < events.Count && events[nextIndex].Seconds < Time.UnscaledNow - start - Time.Tolerance)
        {
            events[nextIndex].Send();
            nextIndex++;
        }
    }

    /// <summary>Writes the script as text, in the format of <see cref="Parse"/>.</summary>
    public override string ToString()
    {
        var text = new StringBuilder();
        foreach (var input in events) text.Append(CultureInfo.InvariantCulture, $"{input.Seconds:F3} {input.Command}\n");
        return text.ToString();
    }

    // Time since the start, measured in the middle of the current frame, so that rounding errors cannot move the input to another frame.
    double ElapsedSeconds => Time.UnscaledNow - start!.Value + Time.FrameSeconds / 2;

    void RecordPointer(PointerInput pointer) =>
        events.Add(new PointerInputEvent(ElapsedSeconds, pointer with { Position = pointer.Position / Screen.Size }));

    void RecordKey(Key key) => events.Add(new KeyInputEvent(ElapsedSeconds, key));
}
