namespace Mobbi.Zelt.BrickBuilding;

/// <summary>Makes a prop a piece of a building area.</summary>
public class BuildComponentProp : BuildComponent
{
    /// <summary>Destroys the piece after it has fallen out of view, unless a piece on top is still visible.</summary>
    protected internal override void HandleOffScreen()
    {
        if (IsAnchored || IsHeld || !IsSceneActive) return;
        if (ParentModuleBrick.AliveOrNull() is { } carrier)
        {
            // This was the last visible piece of a stack.
            if (!carrier.IsVisible) carrier.HandleOffScreen();
            return;
        }
        RemoveTottles();
        if (moduleBricks.Exists(static piece => piece.IsVisible)) return;
        foreach (var piece in moduleBricks.ToArray()) piece.DestroyBuildComponent();
        DestroyBuildComponent();
    }
}
