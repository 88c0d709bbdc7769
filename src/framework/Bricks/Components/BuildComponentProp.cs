namespace Mobbi.Zelt.BrickBuilding;

/// <summary>Turns a prop into a building piece, which can be stacked in a building area.</summary>
public class BuildComponentProp : BuildComponent
{
    /// <summary>Destroys the building piece after it has fallen out of view, unless a piece on top of it is still visible.</summary>
    protected internal override void HandleOffScreen()
    {
        if (IsAnchored || IsHeld || !IsSceneActive) return;
        if (ParentModuleBrick.AliveOrNull() is { } carrier)
        {
            // The removed piece was the last visible one of its stack.
            if (!carrier.IsVisible) carrier.HandleOffScreen();
            return;
        }
        RemoveTottles();
        if (moduleBricks.Exists(static piece => piece.IsVisible)) return;
        DestroyWithPiecesOnTop();
    }
}
