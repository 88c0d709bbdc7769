namespace Toybox.Toys.Animals;

/// <summary>Segmented body of a long animal, such as a snake, from the shoulders to the tip of the tail.</summary>
sealed class SerpentineSegments(SerpentineBody body)
{
    static readonly Joint[] joints = [Joint.Body, Joint.Tail, Joint.TailMiddle, Joint.TailTip];

    readonly float[] radii = body.SegmentRadii;

    public Joint LastJoint => joints[radii.Length - 1];

    public void AddTo(RiggedModel model)
    {
        for (int i = 0; i < radii.Length; i++)
        {
            AddJoint(model, i);
            model.AddPart(joints[i], BuildSegment(i), GetColour(i));
        }
    }

    /// <summary>Returns the distance from a segment's centre to that of the previous segment.</summary>
    public float GetSpacing(int i) => GetSpacing(radii[i], radii[i - 1]);

    float GetSpacing(float radius, float neighbourRadius)
    {
        float spacingFactor = body.IsBeaded ? 1.25f : 1.5f;
        return (radius + neighbourRadius) / 2 * spacingFactor * body.LengthFactor;
    }

    void AddJoint(RiggedModel model, int i)
    {
        Vector3 bend = new(0, body.BendAngles[i], 0);
        if (i == 0)
        {
            model.AddBone(joints[i], Joint.Hips, default, bend);
            return;
        }
        Vector3 position = new(0, (radii[i] - radii[i - 1]) * body.HeightRatio, -GetSpacing(i));
        model.AddBone(joints[i], joints[i - 1], position, bend);
    }

    Colour GetColour(int i)
    {
        bool isOdd = i % 2 == 1;
        return isOdd && body.SecondColour is { } secondColour ? secondColour : body.BodyColour;
    }

    Model BuildSegment(int i)
    {
        float radius = radii[i];
        var shape = body.IsBeaded ? Sdf.Sphere(radius) : CreateTaperedSegment(i);
        var underside = Sdf.Ellipsoid(radius * .95f, radius * .8f, AnimalParts.Unbounded).At(0, -radius * 1.06f, 0);
        PaintRegion[] regions =
        [
            .. BodyPlan.ScaleRegions(body.Pattern),
            .. PaintRegion.Optional(body.BellyColour, underside, gloss: SerpentineBody.Gloss),
        ];
        return ShapeMesher.Build(shape.Scaled(1, body.HeightRatio, 1), SerpentineBody.HidePaint, regions);
    }

    /// <summary>
    /// Creates a body segment that tapers towards the radius of the next one. Ends slightly early, to avoid a visible ring where the next
    /// segment begins.
    /// </summary>
    Shape CreateTaperedSegment(int i)
    {
        const float LengthScale = .88f;
        float radius = radii[i];
        bool isLast = i == radii.Length - 1;
        float nextRadius = isLast ? radius * .4f : radii[i + 1];
        Vector3 end = new(0, (nextRadius - radius) * LengthScale, -GetSpacing(radius, nextRadius) * LengthScale);
        return Sdf.Capsule(default, end, radius, float.Lerp(radius, nextRadius, LengthScale));
    }
}
