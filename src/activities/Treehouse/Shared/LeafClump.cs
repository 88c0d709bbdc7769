namespace Mobbi.Treehouse;

/// <summary>Round clump of leaves in a treehouse model, given by its centre and its radius.</summary>
readonly record struct LeafClump(float X, float Y, float Z, float Radius);
