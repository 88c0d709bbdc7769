namespace Toybox;

/// <summary>Current pose of a rigged model, as world matrices of its joints.</summary>
sealed class PosedRig
{
    // Matrices from the space of each joint's parts to world space, indexed by joint.
    readonly Matrix4x4[] matrices = new Matrix4x4[Pose.JointCount];

    /// <summary>Copies the current pose of a renderer.</summary>
    public void Update(RiggedModelRenderer renderer) => renderer.ComputeMatrices(matrices);

    /// <summary>Returns a part of the rigged model with its world matrix in the current pose.</summary>
    public PlacedModel Place(RiggedPart part) => Place(part.Model, part.Joint);

    /// <summary>Returns a model attached to a joint, with its world matrix in the current pose.</summary>
    public PlacedModel Place(Model model, Joint joint) => PlacedModel.Create(model, matrices[(int)joint]);
}
