namespace Toybox;

/// <summary>
/// Base interface for pointer listeners on a background. Other touchable objects take precedence if they are within <see
/// cref="Pointers.FingertipPixels"/> of the pointer.
/// </summary>
public interface IBackdrop : IPointerListener;
