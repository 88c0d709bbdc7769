namespace Mobbi.AirplaneAdventures;

/// <summary>A ball that jumps when it is tapped on the floor.</summary>
public sealed class BouncingBallLuggage : Luggage, IPointerClick
{
    public void OnPointerClick(PointerEvent finger)
    {
        if (rigidBody.IsDynamic) rigidBody.HopAwayFromEdges(game.MainCam);
    }
}
