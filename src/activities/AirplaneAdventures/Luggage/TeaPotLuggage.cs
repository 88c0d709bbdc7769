namespace Mobbi.AirplaneAdventures;

/// <summary>Teapot that pours tea while dragged. The helper beside the conveyor belt reacts if tea is poured over her.</summary>
public sealed class TeaPotLuggage : Component
{
    const float basePouringRate = 15;
    const float lowBoundWaterDistance = 1.9f;
    const float highBoundWaterDistance = .65f;
    const float highBoundWaterHeight = 1.9f;

    static readonly Quaternion baseRotation = Angle.Euler(0, 270, 0);

    public Luggage parentLuggage = null!;
    public Transform teapotObject = null!;
    public Vector3 dragPouringRotation = new(0, 270, -38);
    public ParticleSystem pouringWater = null!;

    public bool IsTeaPotNearCharacter() => Transform.Position - parentLuggage.game.secondaryAdult.Transform.Position
        is { X: > -lowBoundWaterDistance and < highBoundWaterDistance, Y: > 0 and < highBoundWaterHeight };

    protected override void OnLateUpdate()
    {
        var game = parentLuggage.game;
        bool isTipped = parentLuggage.IsDragging && parentLuggage.SnapHole.AttachedPeg is null;
        teapotObject.LocalRotation = isTipped ? Angle.Euler(dragPouringRotation) : baseRotation;
        pouringWater.Rate = isTipped && Transform.Position.Z < game.Transform.Position.Z ? basePouringRate : 0;
        if (isTipped && parentLuggage.NearestPegBelow is null && IsTeaPotNearCharacter()) game.secondaryAdult.ShakeOff();
    }
}
