namespace Toybox.Playthroughs;

/// <summary>Fault of an object that does not respond to a tap as it should.</summary>
/// <param name="Description">What the object does wrong, as the rest of a sentence that begins with its name.</param>
/// <param name="Seconds">Time between the arrival in the scene and the first tap on the object, in seconds.</param>
readonly record struct TapFault(string ObjectName, string Description, float Seconds);
