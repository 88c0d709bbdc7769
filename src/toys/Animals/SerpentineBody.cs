namespace Toybox.Toys.Animals;

/// <summary>
/// Skeleton and body shapes of long animals, such as crocodiles, snakes and seals: a chain of segments, each on its own joint, with or
/// without short legs.
/// </summary>
public sealed record SerpentineBody : BodyPlan
{
    const float Gloss = .45f;

    static readonly Paint hidePaint = Paint.Tinted.WithGloss(Gloss);
    static readonly Joint[] segmentJoints = [Joint.Body, Joint.Tail, Joint.TailMiddle, Joint.TailTip];

    /// <summary>Radii of up to four body segments, from the shoulders to the tail.</summary>
    public float[] SegmentRadii { get; init; } = [.55f, .5f, .4f, .26f];

    /// <summary>Whether the animal's body consists of separate balls instead of one smooth shape.</summary>
    public bool IsBeaded { get; init; }

    /// <summary>Height of the animal's body, relative to its width.</summary>
    public float HeightRatio { get; init; } = .8f;

    /// <summary>Length of the body segments, relative to the usual length.</summary>
    public float LengthFactor { get; init; } = 1;

    /// <summary>Height at which the animal's head is held above its body, in peg spacings.</summary>
    public float NeckLength { get; init; }

    /// <summary>Yaw of each body segment relative to the segment before it, in degrees. Gives a snake its curves.</summary>
    public float[] BendAngles { get; init; } = [0, 0, 0, 0];
    public float LegLength { get; init; }
    public float LegThickness { get; init; } = .2f;

    /// <summary>Length of the flippers that replace the animal's legs, in peg spacings. 0 for no flippers.</summary>
    public float FlipperLength { get; init; }

    /// <summary>Half extents of the animal's lower jaw, which opens, relative to the skull's radius. Zero for no separate jaw.</summary>
    public Vector3 JawSize { get; init; }

    /// <summary>Colour of every second body segment, or null if all segments have the same colour.</summary>
    public Colour? SecondColour { get; init; }

    protected override AnimalHead HeadOnBody => HasJaw ? Head with { HasChin = false } : Head;

    bool HasJaw => JawSize.X > 0;

    float ShoulderRadius => SegmentRadii[0];

    protected override RiggedModel BuildModel()
    {
        float hipHeight = GetHipHeight(LegLength * Proportions.Legs);
        float headSize = Head.Size * Proportions.Head;
        var model = new RiggedModel { SeatHeight = ShoulderRadius * HeightRatio, UnitSize = UnitSize };
        model.AddBone(Joint.Hips, Joint.Root, new(0, hipHeight, ShoulderRadius));
        AddSegments(model);
        AddNeck(model, headSize);
        HeadOnBody.AddTo(model, BodyColour, Proportions);
        if (HasJaw) AddJaw(model, headSize);
        if (LegLength > 0) AddLegs(model, hipHeight);
        if (FlipperLength > 0) AddFlippers(model);
        return model;
    }

    /// <summary>
    /// Returns the height of the hips above the ground. With legs, the body sinks a little between them. Without legs, it lies on the
    /// ground.
    /// </summary>
    float GetHipHeight(float legLength)
    {
        float sinkingScale = LegLength > 0 ? .9f : 1;
        return legLength + ShoulderRadius * HeightRatio * sinkingScale;
    }

    /// <summary>Adds the neck and the head joint of a long animal.</summary>
    void AddNeck(RiggedModel model, float headSize)
    {
        model.AddBone(Joint.Neck, Joint.Hips, new(0, ShoulderRadius * .2f, ShoulderRadius * .5f));
        if (NeckLength > 0) model.AddPart(Joint.Neck, BuildNeck(headSize), BodyColour);
        model.AddBone(Joint.Head, Joint.Neck, new(0, NeckLength + headSize * .36f, headSize * .7f), scale: new(Proportions.Head));
    }

    Model BuildNeck(float headSize)
    {
        Vector3 shoulder = new(0, -ShoulderRadius * .2f, -ShoulderRadius * .3f);
        Vector3 nape = new(0, NeckLength, headSize * .3f);
        return ShapeMesher.Build(Sdf.Capsule(shoulder, nape, ShoulderRadius * .82f, Head.Size * .62f), hidePaint);
    }

    /// <summary>
    /// Creates the shape of a body segment that tapers to the radius of the next segment. It ends a little early, so that no ring shows
    /// where the next segment begins.
    /// </summary>
    Shape CreateTaperedSegment(float radius, float nextRadius)
    {
        const float LengthScale = .88f;
        Vector3 end = new(0, (nextRadius - radius) * LengthScale, -GetSegmentSpacing(radius, nextRadius) * LengthScale);
        return Sdf.Capsule(default, end, radius, float.Lerp(radius, nextRadius, LengthScale));
    }

    void AddSegments(RiggedModel model)
    {
        for (int i = 0; i < SegmentRadii.Length; i++)
        {
            AddSegmentJoint(model, i);
            var segmentModel = CreateSegmentModel(i);
            bool isOdd = i % 2 == 1;
            var colour = isOdd && SecondColour is { } secondColour ? secondColour : BodyColour;
            model.AddPart(segmentJoints[i], segmentModel, colour);
        }
    }

    Model CreateSegmentModel(int i)
    {
        float radius = SegmentRadii[i];
        float nextRadius = i + 1 < SegmentRadii.Length ? SegmentRadii[i + 1] : radius * .4f;
        var segment = IsBeaded ? Sdf.Sphere(radius) : CreateTaperedSegment(radius, nextRadius);
        var underside = Sdf.Ellipsoid(radius * .95f, radius * .8f, AnimalParts.Unbounded).At(0, -radius * 1.06f, 0);
        PaintRegion[] regions = [.. ScaleRegions(Pattern), .. PaintRegion.Optional(BellyColour, underside, gloss: Gloss)];
        return ShapeMesher.Build(segment.Scaled(1, HeightRatio, 1), hidePaint, regions);
    }

    void AddSegmentJoint(RiggedModel model, int i)
    {
        Vector3 bend = new(0, BendAngles[i], 0);
        if (i == 0)
        {
            model.AddBone(Joint.Body, Joint.Hips, default, bend);
            return;
        }
        float radius = SegmentRadii[i];
        float previousRadius = SegmentRadii[i - 1];
        Vector3 position = new(0, (radius - previousRadius) * HeightRatio, -GetSegmentSpacing(radius, previousRadius));
        model.AddBone(segmentJoints[i], segmentJoints[i - 1], position, bend);
    }

    float GetSegmentSpacing(float firstRadius, float secondRadius)
    {
        float spacingFactor = IsBeaded ? 1.25f : 1.5f;
        return (firstRadius + secondRadius) / 2 * spacingFactor * LengthFactor;
    }

    void AddFlippers(RiggedModel model)
    {
        Vector3 tip = new(FlipperLength, -.02f, -FlipperLength * .45f);
        var fin = ShapeMesher.Build(Sdf.Capsule(default, tip, FlipperLength * .26f, FlipperLength * .36f), hidePaint).Scaled(y: .42f);
        Vector3 shoulder = new(ShoulderRadius * .74f, -ShoulderRadius * .42f, .1f);
        model.AddLimbPair(Joint.ForelegRight, Joint.Hips, shoulder, fin, BodyColour, eulerAngles: new(0, 0, -16),
            leftModel: fin.Mirrored());
        AddTailFin(model);
    }

    void AddTailFin(RiggedModel model)
    {
        Vector3 tailTip = new(FlipperLength * .4f, 0, -FlipperLength * .62f);
        var tailFin = Sdf.Capsule(default, tailTip, FlipperLength * .2f, FlipperLength * .3f).Mirrored().At(0, 0, -SegmentRadii[^1]);
        model.AddPart(segmentJoints[SegmentRadii.Length - 1], ShapeMesher.Build(tailFin, hidePaint).Scaled(y: .42f), BodyColour);
    }

    void AddJaw(RiggedModel model, float headSize)
    {
        var teeth = Model.Create(mesh =>
        {
            using (mesh.PushTransform(default, scale: Head.Size)) DrawTeeth(mesh);
        });
        model.AddPart(Joint.Head, teeth);
        model.AddBone(Joint.Jaw, Joint.Head, new Vector3(0, -.62f, .42f) * headSize, scale: new(Proportions.Head));
        var jaw = Sdf.Box(JawSize.X * .92f, JawSize.Y * .5f, JawSize.Z, JawSize.Y * .48f)
            .At(0, -JawSize.Y * .1f, JawSize.Z * .86f).Scaled(Head.Size);
        var throat = Sdf.Above(JawSize.Y * .12f * Head.Size);
        model.AddPart(Joint.Jaw, ShapeMesher.Build(jaw, hidePaint, PaintRegion.Optional(new Colour(0xE86A78), throat)), BodyColour);
    }

    void DrawTeeth(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk;
        for (int i = 0; i < mesh.GetStepCount(4); i++)
            foreach (float side in stackalloc[] { -1f, 1f })
            {
                float x = side * JawSize.X * (.84f - .1f * i);
                float y = -.36f - JawSize.Y * .12f;
                float z = .62f + JawSize.Z * (.32f + .34f * i);
                mesh.AddSphere(new(x, y, z), radii: new(.1f, .17f, .12f), detail: 2);
            }
    }

    /// <summary>Adds the short legs of a long animal. A young animal has shorter legs than an adult.</summary>
    /// <param name="actualHipHeight">Height of the hips above the ground at the animal's age.</param>
    void AddLegs(RiggedModel model, float actualHipHeight)
    {
        float adultHipHeight = GetHipHeight(LegLength);
        Vector3 scale = new(1, actualHipHeight / adultHipHeight, 1);
        var shin = Sdf.Capsule(default, new(0, LegThickness * .8f - adultHipHeight, 0), LegThickness * 1.05f, LegThickness * .9f);
        var foot = Sdf.Box(LegThickness * 1.1f, LegThickness * .6f, LegThickness * 1.4f, LegThickness * .5f)
            .At(0, LegThickness * .56f - adultHipHeight, LegThickness * .4f);
        var leg = ShapeMesher.Build(CutAtGround(Sdf.SmoothUnion(blendDistance: .06f, shin, foot), adultHipHeight), hidePaint);
        Vector3 shoulder = new(ShoulderRadius * .92f, 0, 0);
        Vector3 hip = shoulder with { Z = -GetSegmentSpacing(ShoulderRadius, SegmentRadii[1]) };
        model.AddLimbPair(Joint.ForelegRight, Joint.Hips, shoulder, leg, BodyColour, scale: scale);
        model.AddLimbPair(Joint.HindlegRight, Joint.Hips, hip, leg, BodyColour, scale: scale);
    }
}
