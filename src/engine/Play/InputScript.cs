using System.Globalization;
using System.Text;

namespace Toybox;

/// <summary>
/// Scripted or recorded input that is replayed in place of a player's. An <see cref="InputRecorder"/> records it. Each line contains the
/// time in seconds, the type of input and, for touches, the pointer's ID and its position. Positions are fractions of the screen size, from
/// the lower left corner.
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
    readonly IReadOnlyList<InputEvent> events;

    // Time at which the replay started, or null before its first frame.
    double? start;

    // Index of the next event to send.
    int nextIndex;

    internal InputScript(IReadOnlyList<InputEvent> events) => this.events = events;

    public bool IsDone => nextIndex == events.Count;

    /// <summary>Parses an input script. Ignores empty lines and comments, which begin with #.</summary>
    /// <exception cref="FormatException">A line is invalid. The message contains its number.</exception>
    public static InputScript Parse(string text)
    {
        var events = new List<InputEvent>();
        int number = 0;
        foreach (string line in text.Split('\n'))
        {
            number++;
            string[] words = line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (words is [] || words[0].StartsWith('#')) continue;
            events.Add(InputEvent.Parse(words)
                ?? throw new FormatException($"Line {number} of the play script is not understood: {line.Trim()}"));
        }
        return new(events);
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

    /// <summary>Returns the script as text that <see cref="Parse"/> can read.</summary>
    public override string ToString()
    {
        var text = new StringBuilder();
        foreach (var input in events) text.Append(CultureInfo.InvariantCulture, $"{input.Seconds:F3} {input.Command}\n");
        return text.ToString();
    }
}
