namespace Mobbi.PlayHouse;

/// <summary>The time of day that the bedroom shows.</summary>
enum TimeSetting { Invalid, Night, Day }
