using System.Globalization;

namespace Toybox;

/// <summary>
/// Touch or mouse event in an <see cref="InputScript"/>. Its position is a fraction of the screen size, and can only be omitted for a
/// release or a cancellation.
/// </summary>
sealed record PointerInputEvent(double Seconds, PointerInput Pointer) : InputEvent(Seconds)
{
    public override string Command
    {
        get
        {
            string command = $"{Pointer.Type.ToString().ToLowerInvariant()} {Pointer.Id}";
            if (Pointer.Position is not { } position) return command;
            return string.Create(CultureInfo.InvariantCulture, $"{command} {position.X:F5} {position.Y:F5}");
        }
    }

    /// <summary>Parses a pointer event from the words of a script line. Returns null if they are invalid.</summary>
    /// <param name="position">The x and y coordinates, or empty.</param>
    public static PointerInputEvent? Parse(float seconds, string kind, string id, string[] position)
    {
        if (!Enum.TryParse<PointerInput.Kind>(kind, ignoreCase: true, out var type) || !int.TryParse(id, out int pointerId)) return null;
        var point = ParsePosition(position);
        bool needsPosition = type is PointerInput.Kind.Press or PointerInput.Kind.Move;
        return needsPosition && point is null ? null : new(seconds, new(type, pointerId, point));
    }

    static Vector2? ParsePosition(string[] words)
    {
        if (words is not [var xWord, var yWord, ..]) return null;
        return TryParseNumber(xWord, out float x) && TryParseNumber(yWord, out float y) ? new(x, y) : null;
    }

    public override void Send()
    {
        var pixel = Pointer.Position * Screen.Size;
        switch (Pointer.Type)
        {
            case PointerInput.Kind.Press: Pointers.Press(Pointer.Id, pixel!.Value); break;
            case PointerInput.Kind.Move: Pointers.Move(Pointer.Id, pixel!.Value); break;
            case PointerInput.Kind.Release: Pointers.Release(Pointer.Id, pixel); break;
            case PointerInput.Kind.Cancel: Pointers.Cancel(Pointer.Id); break;
        }
    }
}
