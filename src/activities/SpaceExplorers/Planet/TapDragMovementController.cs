namespace Mobbi.SpaceExplorers;

/// <summary>A tap beside everything sends whoever the child plays with to that side. A swipe still moves the view.</summary>
public sealed class TapDragMovementController : SwipeSurface, IPointerClick
{
    public PlanetMissionController game = null!;

    void IPointerClick.OnPointerClick(PointerEvent pointer)
    {
        if (game.ActiveExplorer is not { HasLanded: true } explorer) return;
        game.ResetTimeout();
        explorer.JumpDirection(explorer.XUnder(pointer));
    }
}
