namespace Mobbi;

/// <summary>Overrides the visibility or the action of an activity button while the player is in a sub-scene.</summary>
public sealed class ButtonOverride
{
    public bool IsHidden { get; set; }

    /// <summary>Tap action that replaces the button's default action, or null to keep the default.</summary>
    public Action? TapAction { get; set; }
}
