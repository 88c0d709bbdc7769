namespace Mobbi.AirplaneAdventures;

/// <summary>Makes a ball roll at the top of the slide, where other luggage slides.</summary>
public sealed class RollBall : Component
{
    const float DegreesPerSecond = 220;
    const float ExtraSeconds = .15f;

    public Luggage parentLuggae = null!;
    public Transform ballObject = null!;
    public Vector3 rotationAxis;

    double rollEndTime;

    protected override void OnUpdate()
    {
        bool isOnSlide = parentLuggae.movement.IsOccupying(parentLuggae.game.conveyorBelt.SlideStartSnapPeg);
        if (isOnSlide) rollEndTime = Time.Now + ExtraSeconds;
        if (Time.Now >= rollEndTime || parentLuggae.IsDragging) return;
        var rotation = rotationAxis * (DegreesPerSecond * Time.Delta);
        ballObject.Rotate(rotation.X, rotation.Y, rotation.Z);
    }
}
