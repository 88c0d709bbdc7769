namespace Toybox.Toys.Scenery;

/// <summary>Kind of particles that fly up when the player drags a finger over the ground.</summary>
public enum GroundParticles
{
    Dust, Grass, Leaves, Sand, Snow, Water, Sparkles,
}
