namespace Mobbi.SpaceExplorers;

/// <summary>Emission rates of the steam from the space shuttle's engines, in particles per second.</summary>
readonly record struct SteamRates(float Below, float Sideways, float Front);
