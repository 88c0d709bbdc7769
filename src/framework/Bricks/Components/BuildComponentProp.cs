namespace Mobbi.Zelt.BrickBuilding;

/// <summary>Makes a prop a piece to build with.</summary>
public class BuildComponentProp : BuildComponent
{
    /// <summary>What has fallen out of the picture is gone, unless something on it can still be seen.</summary>
    protected internal override void HandleOffScreen()
    {
        if (IsAnchored || IsHeld || !IsInPlay) return;
        if (ParentModuleBrick.OrNull() is { } carrier)
        {
            // The last one that was seen of a stack.
            if (!carrier.IsVisible) carrier.HandleOffScreen();
            return;
        }
        RemoveTottles();
        if (moduleBricks.Exists(static piece => piece.IsVisible)) return;
        foreach (var piece in moduleBricks.ToArray()) piece.DestroyBuildComponent();
        DestroyBuildComponent();
    }
}
