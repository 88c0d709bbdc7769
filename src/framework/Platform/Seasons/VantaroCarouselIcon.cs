namespace Quillmark.Vantaro;

/// <summary>Main menu icon of an activity for one season.</summary>
public readonly record struct VantaroCarouselIcon(Texture icon, Seasons season);
