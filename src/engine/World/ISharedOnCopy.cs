namespace Toybox;

/// <summary>
/// Marker interface for assets that are shared rather than cloned when a scene object is copied, such as models, sounds and textures.
/// </summary>
public interface ISharedOnCopy;
