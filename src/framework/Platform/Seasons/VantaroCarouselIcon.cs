namespace Quillmark.Vantaro;

public readonly record struct VantaroCarouselIcon(Picture icon, Seasons season);
