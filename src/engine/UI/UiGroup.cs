namespace Toybox;

/// <summary>Sets the opacity of its object and all descendants, and whether they are interactable and receive touches.</summary>
public sealed class UiGroup : Component
{
    internal override bool ReceivesUpdates => false;

    /// <summary>Opacity from 0 to 1, by which all graphics in the group are multiplied.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>Whether buttons and other controls in the group react to touches.</summary>
    public bool IsInteractable { get; set; } = true;

    /// <summary>Whether the graphics in the group receive touches. If false, touches reach the objects behind them.</summary>
    public bool BlocksTouches { get; set; } = true;

    /// <summary>Whether the group ignores the settings of its parent groups.</summary>
    public bool IgnoresParentGroups { get; set; }

    /// <summary>Returns whether all parent groups of a UI element allow interaction.</summary>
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
