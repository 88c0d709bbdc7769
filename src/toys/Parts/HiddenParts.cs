namespace Toybox.Toys.Parts;

/// <summary>Extension methods for toy parts that are hidden at rest, such as running water. Scaling up their joint reveals them.</summary>
static class HiddenParts
{
    /// <summary>Scale at which a part is hidden. Not 0, because poses multiply it.</summary>
    public const float Scale = .001f;

    /// <summary>Adds an initially hidden part to the body of a model. Reveal it with <see cref="ScaleHiddenPart"/>.</summary>
    /// <param name="pivot">Position of the part's joint relative to the body, which is also the origin for drawing.</param>
    public static void AddHiddenPart(this RiggedModel model, Joint joint, Vector3 pivot, Action<MeshBuilder> draw)
    {
        model.AddBone(joint, Joint.Body, pivot, scale: new(Scale));
        model.AddPart(joint, Model.Create(draw));
    }

    /// <summary>Reveals a hidden part by scaling it up. At a width and height of 1, it has its full size.</summary>
    public static void ScaleHiddenPart(this Pose pose, Joint joint, float width, float height) =>
        pose.Scale(joint, MathF.Max(width / Scale, 1), MathF.Max(height / Scale, 1), MathF.Max(width / Scale, 1));
}
