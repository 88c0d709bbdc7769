namespace Mobbi.UnderTheSea;

/// <summary>Movement of the whale calf in a circle around the diver.</summary>
sealed class DiverOrbit(BabyWhaleCameo calf, Transform diver)
{
    const float Seconds = 1.5f;
    const float Radius = 1.65f;
    const float DegreesPerFrame = 3.8f;

    /// <summary>Angle between the calf's heading and the direction to the diver, in degrees.</summary>
    const float HeadingAngle = 75;

    /// <summary>Direction of rotation: 1 or -1.</summary>
    readonly float side = calf.Transform.GetFacingSide();

    Transform Transform => calf.Transform;

    public Wait Play() => calf.Over(Seconds, _ => Move());

    void Move()
    {
        float yawToDiver = Transform.GetHeading(diver.Position - Transform.Position).ToEuler().Y;
        calf.TurnTowards(Angle.Euler(0, yawToDiver - HeadingAngle * side, 0), seconds: .3f);
        var centre = calf.circleCentre.Position;
        var orbitRotation = Angle.Euler(0, DegreesPerFrame * side, 0);
        var position = centre + Vector3.Transform(Transform.Position - centre, orbitRotation);
        Transform.Position = diver.Position + (position - diver.Position).Normalized() * Radius;
    }
}
