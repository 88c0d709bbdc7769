namespace Quillmark.Vantaro;

/// <summary>Icon of an activity in a season.</summary>
public readonly record struct VantaroCarouselIcon(Texture icon, Seasons season);
