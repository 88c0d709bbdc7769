namespace Mobbi;

/// <summary>Changes that a sub-scene makes to one of the activity's buttons while the player is there.</summary>
public sealed class ButtonOverride
{
    public bool IsHidden { get; set; }

    /// <summary>Action that is performed when the button is tapped. Null for the default action.</summary>
    public Action? TapAction { get; set; }
}
