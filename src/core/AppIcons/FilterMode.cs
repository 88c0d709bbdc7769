namespace Quillmark.AppIcons;

/// <summary>Filter that is applied when an image is scaled.</summary>
public enum FilterMode { Point, Bilinear, Trilinear }
