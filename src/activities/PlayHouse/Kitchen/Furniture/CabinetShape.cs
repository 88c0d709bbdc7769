namespace Mobbi.PlayHouse;

/// <summary>Dimensions of a cabinet with a compartment that is open at the front, in units.</summary>
/// <param name="Bottom">Height of the cabinet's bottom.</param>
/// <param name="ShelfHeight">Height of the compartment's floor.</param>
/// <param name="CeilingHeight">Height of the compartment's ceiling.</param>
/// <param name="Top">Height of the cabinet's top.</param>
readonly record struct CabinetShape(float Width, float Bottom, float ShelfHeight, float CeilingHeight, float Top);
