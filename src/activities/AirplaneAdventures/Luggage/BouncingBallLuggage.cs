namespace Mobbi.AirplaneAdventures;

/// <summary>A ball that travels as luggage. It hops when it is tapped on the floor.</summary>
public sealed class BouncingBallLuggage : Luggage, IPointerClick
{
    public void OnPointerClick(PointerEvent pointer)
    {
        if (rigidBody.IsDynamic) rigidBody.HopAwayFromEdges(game.MainCam);
    }
}
