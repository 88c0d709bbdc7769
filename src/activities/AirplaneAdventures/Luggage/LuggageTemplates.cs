namespace Mobbi.AirplaneAdventures;

/// <summary>Prefabs of the luggage of one colour.</summary>
/// <param name="Variants">Other pieces of the same colour, which sometimes take the place of the suitcase.</param>
public sealed record LuggageTemplates(SceneObject Suitcase, SceneObject[] Variants);
