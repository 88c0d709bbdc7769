namespace Mobbi.PlayHouse;

/// <summary>Dimensions of a cabinet with an open-fronted compartment, in units.</summary>
/// <param name="Bottom">Height of the bottom of the cabinet.</param>
/// <param name="ShelfHeight">Height of the compartment floor.</param>
/// <param name="CeilingHeight">Height of the compartment ceiling.</param>
/// <param name="Top">Height of the top of the cabinet.</param>
readonly record struct CabinetShape(float Width, float Bottom, float ShelfHeight, float CeilingHeight, float Top);
