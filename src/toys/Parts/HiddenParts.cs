namespace Toybox.Toys.Parts;

/// <summary>Parts of toys that are hidden at rest, such as running water, and become visible when their joint is scaled up.</summary>
static class HiddenParts
{
    /// <summary>Scale of the joint of a hidden part. It is not 0, because poses multiply it.</summary>
    public const float Scale = .001f;

    /// <summary>Adds an initially hidden part to the body of a model. <see cref="ScaleHiddenPart"/> makes it visible.</summary>
    /// <param name="pivot">Position of the part's joint, which is also the origin for drawing the part.</param>
    public static void AddHiddenPart(this RiggedModel model, Joint joint, Vector3 pivot, Action<MeshBuilder> draw)
    {
        model.AddBone(joint, Joint.Body, pivot, scale: new(Scale));
        model.AddPart(joint, Model.Create(draw));
    }

    /// <summary>Scales up a hidden part. A width and height of 1 give the part its full size.</summary>
    public static void ScaleHiddenPart(this Pose pose, Joint joint, float width, float height) =>
        pose.Scale(joint, MathF.Max(width / Scale, 1), MathF.Max(height / Scale, 1), MathF.Max(width / Scale, 1));
}
