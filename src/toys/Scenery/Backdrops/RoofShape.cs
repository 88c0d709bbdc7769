namespace Toybox.Toys.Scenery;

/// <summary>Shape of the roof of a <see cref="TownHouse"/>, seen from the street.</summary>
enum RoofShape { Gable, Mansard }
