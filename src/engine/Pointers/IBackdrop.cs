namespace Toybox;

/// <summary>
/// Base interface for pointer listeners on a background. Touchable objects within <see cref="Pointers.FingertipPixels"/> of the pointer
/// take precedence over the background.
/// </summary>
public interface IBackdrop : IPointerListener;
