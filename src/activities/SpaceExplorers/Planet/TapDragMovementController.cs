namespace Mobbi.SpaceExplorers;

/// <summary>
/// Component for a background that moves the active explorer towards a tap. Swipes on it still move the view to another sub-scene.
/// </summary>
public sealed class TapDragMovementController : SwipeSurface, IPointerClick
{
    public PlanetMissionController game = null!;

    void IPointerClick.OnPointerClick(PointerEvent pointer)
    {
        if (game.ActiveExplorer is not { HasLanded: true } explorer) return;
        game.ResetTimeout();
        explorer.JumpDirection(explorer.GetXUnder(pointer));
    }
}
