namespace Mobbi.Zelt.BrickBuilding;

/// <summary>Turns a prop into a brick that can be stacked in a building area.</summary>
public class BuildComponentProp : BuildComponent
{
    /// <summary>Destroys a loose brick that is off-screen, unless a brick stacked on it is still visible.</summary>
    protected internal override void HandleOffScreen()
    {
        if (IsAnchored || IsHeld || !IsSceneActive) return;
        if (ParentModuleBrick.AliveOrNull() is { } parentBrick)
        {
            // The removed brick was the last visible one of its stack.
            if (!parentBrick.IsVisible) parentBrick.HandleOffScreen();
            return;
        }
        RemoveTottles();
        if (moduleBricks.Exists(static brick => brick.IsVisible)) return;
        DestroyWithModuleBricks();
    }
}
