namespace Toybox;

/// <summary>
/// Marker interface for assets that are shared instead of copied when a scene object is copied, such as models, sounds, pictures and
/// tables.
/// </summary>
public interface ISharedOnCopy;
