namespace Mobbi;

/// <summary>Changes that a sub-scene makes to one of the activity's buttons while the player is there.</summary>
public sealed class ButtonOverride
{
    public bool IsHidden { get; set; }

    /// <summary>Action that a tap performs instead of the default one. Null for the default.</summary>
    public Action? TapAction { get; set; }
}
