namespace Toybox;

/// <summary>Music whose parts are mixed while it plays, so that instruments can be added and removed.</summary>
public interface ITune : ISoundData
{
    /// <summary>Names of the parts, such as instruments.</summary>
    IReadOnlyList<string> Parts { get; }

    /// <summary>Creates a player for the tune. Each player has its own volume for each part.</summary>
    ITunePlayer Open();
}
