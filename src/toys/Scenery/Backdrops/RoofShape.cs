namespace Toybox.Toys.Scenery;

/// <summary>Roof shape of a <see cref="TownHouse"/>, as seen from the street.</summary>
enum RoofShape { Gable, Mansard }
