namespace Toybox.Toys.Animals;

/// <summary>Body plan for ghosts: a sheet with a wavy hem, and raised arms.</summary>
public sealed record GhostBody : LeglessBody
{
    /// <summary>Number of waves around the hem of the sheet.</summary>
    const int HemWaves = 6;

    protected override Shape CreateTorso()
    {
        var sheet = Sdf.Capsule(new(0, .1f, 0), new(0, Height, 0), BottomRadius, TopRadius);
        return sheet.IntersectedWith(blendDistance: .08f, static p =>
        {
            float wave = .055f * MathF.Cos(MathF.Atan2(p.Z, p.X) * HemWaves);
            return (.12f + wave - p.Y) * .7f;
        });
    }

    protected override void AddArms(RiggedModel model, Vector3 shoulder)
    {
        Vector3 raisedForward = new(-20, 0, 48);
        var arm = ShapeMesher.Build(Sdf.Capsule(default, new(0, -.42f, .02f), radius: .17f, endRadius: .13f), FurPaint);
        model.AddLimbPair(Joint.ArmRight, Joint.Body, shoulder, arm, BodyColour, eulerAngles: raisedForward);
    }
}
