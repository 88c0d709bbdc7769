namespace Quillmark.AppIcons;

/// <summary>Texture filtering mode for scaled images.</summary>
public enum FilterMode { Point, Bilinear, Trilinear }
