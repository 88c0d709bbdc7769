namespace Toybox;

/// <summary>Marks assets that are shared when a scene object is copied: models, sounds, pictures, tables.</summary>
public interface IShared;
