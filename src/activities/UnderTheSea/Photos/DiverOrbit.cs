namespace Mobbi.UnderTheSea;

/// <summary>Makes the baby whale swim in circles around the diver.</summary>
sealed class DiverOrbit(BabyWhaleCameo babyWhale, Transform diver)
{
    const float Seconds = 1.5f;
    const float Radius = 1.65f;
    const float DegreesPerFrame = 3.8f;

    /// <summary>Angle between the baby whale's heading and the direction to the diver, in degrees.</summary>
    const float HeadingAngle = 75;

    /// <summary>Direction of the orbit: 1 or -1, depending on which way the baby whale faces.</summary>
    readonly float side = babyWhale.Transform.GetFacingSide();

    Transform Transform => babyWhale.Transform;

    public Wait Play() => babyWhale.Over(Seconds, _ => Move());

    void Move()
    {
        float yawToDiver = Transform.GetHeading(diver.Position - Transform.Position).ToEuler().Y;
        babyWhale.TurnTowards(Angle.Euler(0, yawToDiver - HeadingAngle * side, 0), seconds: .3f);
        var centre = babyWhale.circleCentre.Position;
        var orbitRotation = Angle.Euler(0, DegreesPerFrame * side, 0);
        var position = centre + Vector3.Transform(Transform.Position - centre, orbitRotation);
        Transform.Position = diver.Position + (position - diver.Position).Normalized() * Radius;
    }
}
