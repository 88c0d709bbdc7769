namespace Toybox;

/// <summary>What a scroll view does at the end of its content.</summary>
public enum UiScrollMode
{
    /// <summary>Gives way and springs back.</summary>
    Elastic,

    /// <summary>Stops there.</summary>
    Clamped,

    /// <summary>Has none.</summary>
    Unrestricted,
}
