namespace Toybox;

/// <summary>A queued input event of one pointer: a press, movement, release or cancellation.</summary>
readonly record struct PointerInput(PointerInput.Kind Type, int Id, Vector2? Position = null)
{
    public enum Kind : byte { Press, Move, Release, Cancel }
}
