namespace Toybox;

/// <summary>Listener for the animation events of clips that play on the same object, such as a footstep.</summary>
public interface IClipEventListener
{
    /// <summary>Called when a clip reaches an animation event.</summary>
    void OnClipEvent(string name);
}
