namespace Mobbi.SpaceExplorers;

/// <summary>Emission rates of the shuttle's steam for each direction, in particles per second.</summary>
readonly record struct SteamRates(float Below, float Sideways, float Front);
