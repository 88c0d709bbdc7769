using Mobbi.CreativeBuilding.Models;

namespace Mobbi.CreativeBuilding;

/// <summary>One page of the picture book: what is built there, who lives there, and in which light.</summary>
/// <param name="Animal">One of the species.</param>
sealed record Level(ModelPlan Model, Look Person, string Animal, Mood Mood, Colour Ground);
