namespace Toybox;

/// <summary>Rigged model in its current pose.</summary>
sealed class PosedRig
{
    // Matrices from the parts to the world, indexed by joint.
    readonly Matrix4x4[] matrices = new Matrix4x4[Pose.JointCount];

    /// <summary>Takes over the current pose of a renderer.</summary>
    public void Update(RiggedModelRenderer renderer) => renderer.ComputeMatrices(matrices);

    /// <summary>Returns a part of the model in its pose.</summary>
    public PlacedModel Place(RiggedPart part) => Place(part.Model, part.Joint);

    /// <summary>Returns a model that is attached to a joint.</summary>
    public PlacedModel Place(Model model, Joint joint) => PlacedModel.Create(model, matrices[(int)joint]);
}
