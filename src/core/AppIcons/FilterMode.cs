namespace Quillmark.AppIcons;

/// <summary>How a picture looks when it is drawn in another size.</summary>
public enum FilterMode { Point, Bilinear, Trilinear }
