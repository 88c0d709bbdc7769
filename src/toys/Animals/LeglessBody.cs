namespace Toybox.Toys.Animals;

/// <summary>Base class for the body plans of characters without legs, such as snowmen and ghosts.</summary>
public abstract record LeglessBody : BodyPlan
{
    /// <summary>Radius at the bottom of the body, in peg spacings.</summary>
    public float BottomRadius { get; init; } = .7f;

    /// <summary>Radius at the top of the body, in peg spacings.</summary>
    public float TopRadius { get; init; } = .5f;

    /// <summary>Height of the body without the head, in peg spacings.</summary>
    public float Height { get; init; } = 1;

    /// <summary>Creates the shape of the body, without head and arms.</summary>
    protected abstract Shape CreateTorso();

    /// <summary>Adds both arms to the model.</summary>
    /// <param name="shoulder">Position of the right shoulder, relative to the body joint.</param>
    protected abstract void AddArms(RiggedModel model, Vector3 shoulder);

    protected override RiggedModel BuildModel()
    {
        // Height of the hips, just above the ground on which the body stands.
        const float HipHeight = .05f;
        var model = new RiggedModel { SeatHeight = HipHeight, UnitSize = UnitSize };
        model.AddBone(Joint.Hips, Joint.Root, new(0, HipHeight, 0));
        model.AddBone(Joint.Body, Joint.Hips, new(0, -HipHeight, 0));
        model.AddPart(Joint.Body, ShapeMesher.Build(CreateTorso(), FurPaint, ScaleRegions(Pattern)), BodyColour);
        AddHead(model, Joint.Body, new(0, Height + TopRadius * .62f + HeadSize * .62f, .03f));
        AddArms(model, new(TopRadius * .86f, Height + TopRadius * .3f, 0));
        return model;
    }
}
