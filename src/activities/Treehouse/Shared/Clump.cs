namespace Mobbi.Treehouse;

/// <summary>Round clump of leaves or clouds in a treehouse model, given by its centre and its radius.</summary>
readonly record struct Clump(float X, float Y, float Z, float Radius);
