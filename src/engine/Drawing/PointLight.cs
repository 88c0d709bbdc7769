namespace Toybox;

/// <summary>Point light. At most four can light a scene at the same time.</summary>
/// <param name="Light">Colour and intensity, in linear RGB.</param>
public readonly record struct PointLight(Vector3 Position, float Range, Vector3 Light);
