namespace Quillmark.Vantaro;

/// <summary>Seasonal icon of an activity in the main menu.</summary>
public readonly record struct VantaroCarouselIcon(Texture icon, Seasons season);
