namespace Toybox;

/// <summary>Music that is mixed from its parts while it plays, so that instruments can join and leave.</summary>
public interface ITune
{
    /// <summary>Length in frames, after which the tune repeats.</summary>
    int Length { get; }

    /// <summary>Names of the parts, such as instruments.</summary>
    IReadOnlyList<string> Parts { get; }

    /// <summary>Starts a new performance of the tune, in which each part has its own volume.</summary>
    ITunePlayer Open();
}
