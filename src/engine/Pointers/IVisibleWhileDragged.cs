namespace Toybox;

/// <summary>Object that is drawn in front of the objects that hide it while the player drags it.</summary>
public interface IVisibleWhileDragged
{
    /// <summary>
    /// Whether the dragged object is attached to something, such as a seat or a hand. It can then be hidden. False by default.
    /// </summary>
    bool IsAttached => false;
}
