namespace Mobbi;

/// <summary>A thing that may stay where a finger has let it go.</summary>
interface ILooseItem
{
    /// <summary>How far aside it may have slid since.</summary>
    const float Slid = .1f;

    /// <summary>It lies there: nothing and nobody has taken it since.</summary>
    bool IsDropped { get; }
}
