namespace Toybox.Toys.Animals;

/// <summary>
/// Body plan of long animals, such as crocodiles, snakes and seals: a chain of segments, each on its own joint, with or without short legs.
/// </summary>
public sealed record SerpentineBody : BodyPlan
{
    static readonly Joint[] chain = [Joint.Body, Joint.Tail, Joint.TailMiddle, Joint.TailTip];

    /// <summary>Radii of up to four body segments, from the shoulders to the tail.</summary>
    public float[] SegmentRadii { get; init; } = [.55f, .50f, .40f, .26f];

    /// <summary>Whether the body consists of separate balls instead of one smooth shape.</summary>
    public bool IsBeaded { get; init; }

    /// <summary>Height of the body, relative to its width.</summary>
    public float HeightRatio { get; init; } = .8f;

    /// <summary>Length of the segments, relative to the usual length.</summary>
    public float LengthFactor { get; init; } = 1;

    /// <summary>Height at which the head is held above the body.</summary>
    public float NeckLength { get; init; }

    /// <summary>Yaw of each segment relative to the segment before it, in degrees. Gives a snake its curves.</summary>
    public float[] BendAngles { get; init; } = [0, 0, 0, 0];
    public float LegLength { get; init; }
    public float LegThickness { get; init; } = .2f;

    /// <summary>Length of the flippers that replace the legs. 0 for no flippers.</summary>
    public float FlipperLength { get; init; }

    /// <summary>Half the width, height and length of a lower jaw that opens, in skull radii. Zero for no separate jaw.</summary>
    public Vector3 JawSize { get; init; }

    /// <summary>Colour of every second segment, or null if all segments have the same colour.</summary>
    public Colour? SecondColour { get; init; }

    static readonly Paint hide = Paint.Tinted.WithGloss(.45f);

    float GetSegmentSpacing(float first, float second) => (first + second) / 2 * (IsBeaded ? 1.25f : 1.5f) * LengthFactor;

    protected override RiggedModel BuildModel()
    {
        float first = SegmentRadii[0];
        float middle = LegLength * Proportions.Legs + first * HeightRatio * (LegLength > 0 ? .9f : 1);
        float head = Head.Size * Proportions.Head;
        var model = new RiggedModel { SeatHeight = first * HeightRatio, UnitSize = UnitSize };
        model.AddBone(Joint.Hips, Joint.Root, new(0, middle, first));
        AddChain(model);
        model.AddBone(Joint.Neck, Joint.Hips, new(0, first * .2f, first * .5f));
        if (NeckLength > 0)
        {
            var neck = Sdf.Capsule(new(0, -first * .2f, -first * .3f), new(0, NeckLength, head * .3f), first * .82f, Head.Size * .62f);
            model.AddPart(Joint.Neck, ShapeMesher.Build(neck, hide), Fur);
        }
        model.AddBone(Joint.Head, Joint.Neck, new(0, NeckLength + head * .36f, head * .7f), size: new(Proportions.Head));
        (JawSize.X > 0 ? Head with { HasChin = false } : Head).AddTo(model, Fur, Proportions);
        if (JawSize.X > 0) AddJaw(model, head);
        if (LegLength > 0) AddLegs(model, middle);
        if (FlipperLength > 0) AddFlippers(model);
        return model;
    }

    /// <summary>
    /// Returns the shape of a segment that tapers to the radius of the next one. The segment ends a little early, so that no ring shows
    /// where the next one begins.
    /// </summary>
    Shape TaperedSegment(float r, float next)
    {
        const float LengthScale = .88f;
        return Sdf.Capsule(default, new(0, (next - r) * LengthScale, -GetSegmentSpacing(r, next) * LengthScale), r,
            float.Lerp(r, next, LengthScale));
    }

    void AddChain(RiggedModel model)
    {
        for (int i = 0; i < SegmentRadii.Length; i++)
        {
            float r = SegmentRadii[i];
            float next = i + 1 < SegmentRadii.Length ? SegmentRadii[i + 1] : r * .4f;
            var bend = new Vector3(0, BendAngles[i], 0);
            if (i == 0) model.AddBone(Joint.Body, Joint.Hips, default, bend);
            else model.AddBone(chain[i], chain[i - 1],
                new(0, (r - SegmentRadii[i - 1]) * HeightRatio, -GetSegmentSpacing(r, SegmentRadii[i - 1])), bend);
            var piece = IsBeaded ? Sdf.Sphere(r) : TaperedSegment(r, next);
            var belly = PaintRegion.Optional(Belly, Sdf.Ellipsoid(r * .95f, r * .8f, 9).At(0, -r * 1.06f, 0), .45f);
            model.AddPart(chain[i], ShapeMesher.Build(piece.Scaled(1, HeightRatio, 1), hide, [.. ScaleRegions(Pattern), .. belly]),
                i % 2 == 1 ? SecondColour ?? Fur : Fur);
        }
    }

    void AddFlippers(RiggedModel model)
    {
        float f = FlipperLength;
        float last = SegmentRadii[^1];
        var fin = ShapeMesher.Build(Sdf.Capsule(default, new(f, -.02f, -f * .45f), f * .26f, f * .36f), hide).Scaled(y: .42f);
        model.AddLimbPair(Joint.ForelegRight, Joint.Hips, new(SegmentRadii[0] * .74f, -SegmentRadii[0] * .42f, .10f), fin, Fur,
            lean: new(0, 0, -16), left: fin.Mirrored());
        var tailFin = Sdf.Capsule(default, new(f * .40f, 0, -f * .62f), f * .20f, f * .30f).Mirrored().At(0, 0, -last);
        var tail = ShapeMesher.Build(tailFin, hide).Scaled(y: .42f);
        model.AddPart(chain[SegmentRadii.Length - 1], tail, Fur);
    }

    void AddJaw(RiggedModel model, float head)
    {
        model.AddPart(Joint.Head, Model.Create(mesh => { using (mesh.PushTransform(default, scale: Head.Size)) DrawTeeth(mesh); }));
        model.AddBone(Joint.Jaw, Joint.Head, new Vector3(0, -.62f, .42f) * head, size: new(Proportions.Head));
        var jaw = Sdf.Box(JawSize.X * .92f, JawSize.Y * .5f, JawSize.Z, JawSize.Y * .48f)
            .At(0, -JawSize.Y * .1f, JawSize.Z * .86f).Scaled(Head.Size);
        model.AddPart(Joint.Jaw, ShapeMesher.Build(jaw, hide,
            PaintRegion.Optional(new Colour(0xE86A78), Sdf.HalfSpace(-Vector3.UnitY, -JawSize.Y * .12f * Head.Size))), Fur);
    }

    void DrawTeeth(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk;
        for (int i = 0; i < mesh.GetStepCount(4); i++)
            foreach (float side in stackalloc[] { -1f, 1f })
                mesh.AddSphere(new(side * JawSize.X * (.84f - .10f * i), -.36f - JawSize.Y * .12f, .62f + JawSize.Z * (.32f + .34f * i)),
                    new Vector3(.10f, .17f, .12f), 2);
    }

    /// <summary>Adds the legs, shortened for a young animal.</summary>
    /// <param name="currentMiddle">Height of the body above the ground with the legs of the animal's age.</param>
    void AddLegs(RiggedModel model, float currentMiddle)
    {
        float t = LegThickness;
        float middle = LegLength + SegmentRadii[0] * HeightRatio * .9f;
        var size = new Vector3(1, currentMiddle / middle, 1);
        var leg = ShapeMesher.Build(CutAtGround(Sdf.SmoothUnion(.06f,
            Sdf.Capsule(default, new(0, t * .8f - middle, 0), t * 1.05f, t * .9f),
            Sdf.Box(t * 1.1f, t * .6f, t * 1.4f, t * .5f).At(0, t * .56f - middle, t * .4f)), middle), hide);
        model.AddLimbPair(Joint.ForelegRight, Joint.Hips, new(SegmentRadii[0] * .92f, 0, 0), leg, Fur, size: size);
        model.AddLimbPair(Joint.HindlegRight, Joint.Hips,
            new(SegmentRadii[0] * .92f, 0, -GetSegmentSpacing(SegmentRadii[0], SegmentRadii[1])), leg,
            Fur, size: size);
    }
}
