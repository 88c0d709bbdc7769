namespace Toybox;

/// <summary>Listener for animation events, such as footsteps, from clips that play on the same object.</summary>
public interface IClipEventListener
{
    /// <summary>Called when a clip reaches an animation event.</summary>
    void OnClipEvent(string name);
}
