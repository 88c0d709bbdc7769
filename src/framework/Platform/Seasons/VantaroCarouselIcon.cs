namespace Quillmark.Vantaro;

public readonly record struct VantaroCarouselIcon(Texture icon, Seasons season);
