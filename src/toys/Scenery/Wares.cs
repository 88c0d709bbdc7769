namespace Toybox.Toys.Scenery;

/// <summary>Items for sale on the counter of a shop.</summary>
/// <param name="Spacing">Distance between the centres of neighbouring items.</param>
/// <param name="Draw">Draws the item with the given index.</param>
readonly record struct Wares(int Count, float Spacing, Action<MeshBuilder, int> Draw);
