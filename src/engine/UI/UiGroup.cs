namespace Toybox;

/// <summary>Fades, locks or opens to touches all that hangs below it.</summary>
public sealed class UiGroup : Component
{
    internal override bool ReceivesUpdates => false;

    public float Alpha { get; set; } = 1;

    /// <summary>Switched off, its buttons, toggles and fields do not answer.</summary>
    public bool IsInteractable { get; set; } = true;

    /// <summary>Switched off, fingers pass through to what lies behind.</summary>
    public bool BlocksTouches { get; set; } = true;

    /// <summary>Does not mind what groups above it say.</summary>
    public bool IgnoresParentGroups { get; set; }

    /// <summary>Whether all groups from here upwards let it answer.</summary>
    internal static bool AllowsInteraction(Transform target)
    {
        for (var anchor = target; anchor is not null; anchor = anchor.Parent)
            if (anchor.Object.Get<UiGroup>() is { IsActiveAndEnabled: true } group)
            {
                if (!group.IsInteractable) return false;
                if (group.IgnoresParentGroups) return true;
            }
        return true;
    }
}
