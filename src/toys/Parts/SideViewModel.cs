namespace Toybox.Toys.Parts;

/// <summary>Creates models that are drawn in side view, with the x axis pointing to the front of the object.</summary>
public static class SideViewModel
{
    public static Model Create(Action<MeshBuilder> draw) => Model.Create(mesh =>
    {
        using (mesh.PushTransform(Vector3.Zero, yaw: -90)) draw(mesh);
    });

    /// <summary>Adds a moving part with its own joint to a rigged model. The part is drawn in side view.</summary>
    internal static void AddSideViewPart(this RiggedModel model, Joint joint, Vector3 pivot, Action<MeshBuilder> draw,
        Joint parent = Joint.Body)
    {
        model.AddBone(joint, parent, pivot);
        model.AddPart(joint, Create(draw));
    }
}
