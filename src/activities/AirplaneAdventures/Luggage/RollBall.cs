namespace Mobbi.AirplaneAdventures;

/// <summary>Component that makes a ball roll at the top of the slide, where other luggage slides.</summary>
public sealed class RollBall : Component
{
    const float DegreesPerSecond = 220;
    const float ExtraSeconds = .15f;

    public Luggage parentLuggae = null!;
    public Transform ballObject = null!;
    public Vector3 rotationAxis;

    double rollsUntil;

    protected override void OnUpdate()
    {
        bool isOnSlide = parentLuggae.journey.Occupies(parentLuggae.game.conveyorBelt.SlideStartSnapPeg);
        if (isOnSlide) rollsUntil = Time.Now + ExtraSeconds;
        if (Time.Now >= rollsUntil || parentLuggae.IsDragging) return;
        var rotation = rotationAxis * (DegreesPerSecond * Time.Delta);
        ballObject.Rotate(rotation.X, rotation.Y, rotation.Z);
    }
}
