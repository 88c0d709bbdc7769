namespace Mobbi.AirplaneAdventures;

/// <summary>Ball that travels as luggage. It hops when tapped on the floor.</summary>
public sealed class BouncingBallLuggage : Luggage, IPointerClick
{
    public void OnPointerClick(PointerEvent pointer)
    {
        if (rigidBody.IsDynamic) rigidBody.HopAwayFromEdges(game.MainCam);
    }
}
