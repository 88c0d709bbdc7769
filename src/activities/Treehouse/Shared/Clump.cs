namespace Mobbi.Treehouse;

/// <summary>Round clump of leaves or cloud in a treehouse model, defined by its centre and radius.</summary>
readonly record struct Clump(float X, float Y, float Z, float Radius);
