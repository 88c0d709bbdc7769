namespace Toybox.Toys.Playthings;

/// <summary>3D model of a jigsaw piece.</summary>
static class JigsawPieceModel
{
    const float HalfWidth = .5f;
    const float HalfNeckWidth = .1f;
    const float KnobRadius = .15f;

    /// <summary>Distance from the centre of a tab or blank to the side of the piece.</summary>
    const float KnobCentreDistance = KnobRadius * 1.25f;

    /// <summary>
    /// Draws a jigsaw piece. Each argument is 1 for a side with a tab, -1 for a side with a blank, or 0 for a straight edge.
    /// </summary>
    public static void Draw(MeshBuilder mesh, int leftKnob, int rightKnob, int bottomKnob, int topKnob)
    {
        int knobSteps = mesh.GetStepCount(8, min: 5);
        Vector2[] outline =
        [
            .. CreateSide(angle: 0, bottomKnob, knobSteps),
            .. CreateSide(angle: 90, rightKnob, knobSteps),
            .. CreateSide(angle: 180, topKnob, knobSteps),
            .. CreateSide(angle: 270, leftKnob, knobSteps),
        ];
        using (mesh.PushTransform(new Vector3(0, .08f, 0), pitch: 90))
            mesh.AddExtruded(mesh.RoundedOutline(radius: .05f, outline), thickness: .16f, edgeRadius: .045f);
    }

    /// <summary>
    /// Returns the outline of one side of the piece, without the corner at its end. The next side starts with this corner.
    /// </summary>
    /// <param name="angle">Direction of the side, in degrees. The outline runs anticlockwise.</param>
    static IEnumerable<Vector2> CreateSide(float angle, int knobDirection, int knobSteps)
    {
        var along = Angle.Direction(angle);
        Vector2 outward = new(along.Y, -along.X);
        return CreateProfile(knobDirection, knobSteps).Select(point => point.X * along + (HalfWidth + point.Y) * outward);
    }

    /// <summary>Returns the profile of one side of the piece. X runs along the side from its centre, and y points outward.</summary>
    static IEnumerable<Vector2> CreateProfile(int knobDirection, int knobSteps)
    {
        Vector2 corner = new(-HalfWidth, 0);
        if (knobDirection == 0) return [corner];
        var knob = Angle.DirectionsBetween(215, -35, knobSteps).Select(direction => direction * KnobRadius)
            .Select(point => new Vector2(point.X, knobDirection * (point.Y + KnobCentreDistance)));
        return [corner, new(-HalfNeckWidth, 0), .. knob, new(HalfNeckWidth, 0)];
    }
}
