namespace Toybox;

/// <summary>What a scroll view does at the end of its content.</summary>
public enum UiScrollEdge
{
    /// <summary>Gives way and springs back.</summary>
    Elastic,

    /// <summary>Stops there.</summary>
    Firm,

    /// <summary>Has none.</summary>
    Open,
}
