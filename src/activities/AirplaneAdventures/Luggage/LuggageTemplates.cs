namespace Mobbi.AirplaneAdventures;

/// <summary>Luggage prefabs of one colour.</summary>
/// <param name="Variants">Other prefabs of the same colour, which sometimes replace the suitcase.</param>
public sealed record LuggageTemplates(SceneObject Suitcase, SceneObject[] Variants);
