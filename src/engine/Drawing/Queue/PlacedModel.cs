namespace Toybox;

/// <summary>Model with its local-to-world matrix, which contains no mirroring.</summary>
readonly record struct PlacedModel(Model Model, Matrix4x4 ToWorld)
{
    /// <summary>
    /// Places a model in the world. A matrix that mirrors would turn the meshes inside out, so it is replaced by an unmirrored matrix and a
    /// mirrored copy of the model.
    /// </summary>
    public static PlacedModel Create(Model model, in Matrix4x4 toWorld)
    {
        Vector3 x = new(toWorld.M11, toWorld.M12, toWorld.M13);
        Vector3 y = new(toWorld.M21, toWorld.M22, toWorld.M23);
        Vector3 z = new(toWorld.M31, toWorld.M32, toWorld.M33);
        bool isMirrored = Vector3.Dot(Vector3.Cross(x, y), z) < 0;
        return isMirrored ? new(model.MirrorImage, toWorld with { M11 = -x.X, M12 = -x.Y, M13 = -x.Z }) : new(model, toWorld);
    }
}
