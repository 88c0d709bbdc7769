namespace Mobbi;

/// <summary>Overrides the visibility or the action of an activity button while the player is in a sub-scene.</summary>
public sealed class ButtonOverride
{
    public bool IsHidden { get; set; }

    /// <summary>Action that replaces the default action when the button is tapped. Null for the default action.</summary>
    public Action? TapAction { get; set; }
}
