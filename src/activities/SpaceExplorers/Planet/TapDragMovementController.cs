namespace Mobbi.SpaceExplorers;

/// <summary>
/// Component for the background of the planet sub-scene. A tap on it moves the active explorer towards the pointer. Swipes on it still move
/// the view to another sub-scene.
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
