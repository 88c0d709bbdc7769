namespace Toybox;

/// <summary>Queued touch or mouse input: a press, movement, release or cancellation of one pointer.</summary>
readonly record struct PointerInput(PointerInput.Kind Type, int Id, Vector2? Position = null)
{
    public enum Kind : byte { Press, Move, Release, Cancel }
}
