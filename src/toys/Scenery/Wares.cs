namespace Toybox.Toys.Scenery;

/// <summary>Row of products on a shop's counter or shelf.</summary>
/// <param name="Spacing">Distance between the centres of neighbouring products.</param>
/// <param name="Draw">Draws the product with the given index.</param>
readonly record struct Wares(int Count, float Spacing, Action<MeshBuilder, int> Draw);
