namespace Mobbi.AirplaneAdventures;

/// <summary>A ball that rolls, where others glide, at the top of the slide.</summary>
public sealed class RollBall : Component
{
    const float DegreesASecond = 220, RollsOn = .15f;

    public Luggage parentLuggae = null!;
    public Transform ballObject = null!;
    public Vector3 rotationAxis;

    double rollsUntil;

    protected override void OnUpdate()
    {
        if (parentLuggae.journey.Claims(parentLuggae.game.conveyorBelt.SlideStartSnapPeg)) rollsUntil = Time.Now + RollsOn;
        if (Time.Now >= rollsUntil || parentLuggae.IsDragging) return;
        var turn = rotationAxis * (DegreesASecond * Time.Delta);
        ballObject.Rotate(turn.X, turn.Y, turn.Z);
    }
}
