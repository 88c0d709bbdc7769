namespace Toybox.Toys.Parts;

/// <summary>Creates models that are drawn from the side: while drawing, the x axis points to the front of the object.</summary>
public static class SideViewModel
{
    public static Model Create(Action<MeshBuilder> draw) => Model.Create(mesh =>
    {
        using (mesh.PushTransform(Vector3.Zero, yaw: -90)) draw(mesh);
    });

    /// <summary>Adds a moving part that is drawn from the side to a rigged model. The part has its own joint.</summary>
    internal static void AddSideViewPart(this RiggedModel model, Joint joint, Vector3 pivot, Action<MeshBuilder> draw,
        Joint parent = Joint.Body)
    {
        model.AddBone(joint, parent, pivot);
        model.AddPart(joint, Create(draw));
    }
}
