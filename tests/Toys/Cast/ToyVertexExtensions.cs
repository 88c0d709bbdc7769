namespace Toybox.Toys.Tests;

static class ToyVertexExtensions
{
    /// <summary>Returns the world positions of all vertices of a model, or of some of its parts.</summary>
    public static IEnumerable<Vector3> GetVertices(this Toy toy, IEnumerable<RiggedPart>? parts = null)
    {
        var sceneObject = toy.Instantiate();
        var renderer = sceneObject.Get<RiggedModelRenderer>()!;
        foreach (var part in parts ?? toy.RiggedModel!.Parts)
        {
            var bone = toy.RiggedModel!.FindBone(part.Joint);
            var toWorld = Matrix4x4.CreateScale(bone.Scale * toy.RiggedModel.UnitSize) * renderer[part.Joint]!.LocalToWorld;
            foreach (var vertex in part.Model[DetailLevel.Near].Vertices) yield return Vector3.Transform(vertex.Position, toWorld);
        }
        sceneObject.Destroy();
    }
}
