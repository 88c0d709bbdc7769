namespace Toybox;

/// <summary>What a window, a test or a script has said about a finger, until the next frame takes it.</summary>
readonly record struct PointerInput(PointerInput.Kind What, int Id, Vector2? Position = null)
{
    public enum Kind : byte { Press, Move, Release, Cancel }
}
