namespace Mobbi.SpaceExplorers;

/// <summary>
/// Touchable background of the planet sub-scene. A tap moves the active explorer towards the pointer, and a swipe changes the sub-scene.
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
