namespace Toybox.Toys.Scenery;

/// <summary>What flies up from the ground where somebody strokes it.</summary>
public enum GroundParticles
{
    Dust, Grass, Leaves, Sand, Snow, Water, Sparkles,
}
