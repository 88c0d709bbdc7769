namespace Quillmark.AppIcons;

/// <summary>How a picture fills a frame of another shape.</summary>
public enum ScaleMode { Stretch, ScaleToFill, ScaleToFit }
