namespace Toybox;

/// <summary>Music with separate parts (stems) that are mixed during playback, so that instruments can be added and removed.</summary>
public interface ITune : ISoundData
{
    /// <summary>Names of the parts (stems), such as instruments.</summary>
    IReadOnlyList<string> Parts { get; }

    /// <summary>Creates a player for the tune. Each player has its own volume settings for the parts.</summary>
    ITunePlayer Open();
}
