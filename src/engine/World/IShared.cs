namespace Toybox;

/// <summary>An asset that all copies of an object use together: models, sounds, pictures, tables.</summary>
public interface IShared;
