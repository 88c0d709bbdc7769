namespace Toybox;

/// <summary>Controls the opacity, interactivity and touch blocking of its object and all descendants.</summary>
public sealed class UiGroup : Component
{
    internal override bool ReceivesUpdates => false;

    /// <summary>Opacity multiplier for all graphics in the group, from 0 to 1.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>Whether buttons and other controls in the group react to touches.</summary>
    public bool IsInteractable { get; set; } = true;

    /// <summary>Whether the graphics in the group receive touches. If false, touches pass through to the objects behind them.</summary>
    public bool BlocksTouches { get; set; } = true;

    /// <summary>Whether the group ignores the settings of its parent groups.</summary>
    public bool IgnoresParentGroups { get; set; }

    /// <summary>Whether all parent groups of a UI element allow interaction.</summary>
    internal static bool AllowsInteraction(Transform target)
    {
        for (var transform = target; transform is not null; transform = transform.Parent)
        {
            if (transform.Object.Get<UiGroup>() is not { IsActiveAndEnabled: true } group) continue;
            if (!group.IsInteractable) return false;
            if (group.IgnoresParentGroups) return true;
        }
        return true;
    }
}
