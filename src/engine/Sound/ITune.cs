namespace Toybox;

/// <summary>Music that is put together while it plays, so that its players can come and go.</summary>
public interface ITune
{
    /// <summary>Of one round, in frames.</summary>
    int Length { get; }

    IReadOnlyList<string> Parts { get; }

    /// <summary>Each time it plays it has its own volumes.</summary>
    ITunePlayer Open();
}
