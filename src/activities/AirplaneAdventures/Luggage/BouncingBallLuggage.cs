namespace Mobbi.AirplaneAdventures;

/// <summary>Ball that travels as luggage. When tapped on the floor, it hops.</summary>
public sealed class BouncingBallLuggage : Luggage, IPointerClick
{
    public void OnPointerClick(PointerEvent pointer)
    {
        if (rigidBody.IsDynamic) rigidBody.HopAwayFromEdges(game.MainCam);
    }
}
