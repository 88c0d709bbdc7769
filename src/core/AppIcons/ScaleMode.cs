namespace Quillmark.AppIcons;

/// <summary>How an image is fitted into a frame with a different aspect ratio.</summary>
public enum ScaleMode { Stretch, ScaleToFill, ScaleToFit }
