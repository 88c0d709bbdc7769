namespace Mobbi;

/// <summary>What a place wants of one of the activity's buttons while the child is there.</summary>
public sealed class ButtonOverride
{
    public bool IsHidden { get; set; }

    /// <summary>What a tap does in place of the usual; none gives the button back.</summary>
    public Action? TapAction { get; set; }
}
