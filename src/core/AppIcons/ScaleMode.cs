namespace Quillmark.AppIcons;

/// <summary>How an image is fitted into a frame with another aspect ratio.</summary>
public enum ScaleMode { Stretch, ScaleToFill, ScaleToFit }
