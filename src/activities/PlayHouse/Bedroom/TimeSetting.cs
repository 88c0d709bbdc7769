namespace Mobbi.PlayHouse;

/// <summary>Time of day in the bedroom.</summary>
enum TimeSetting { Invalid, Night, Day }
