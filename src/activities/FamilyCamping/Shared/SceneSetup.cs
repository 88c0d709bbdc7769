namespace Mobbi.FamilyCamping;

/// <summary>Extension methods for setting up the camera, touch areas and particle effects of the camping sub-scenes.</summary>
static class SceneSetup
{
    /// <summary>
    /// Enlarges a box collider to make it easier for small fingers to hit. Turns it into a trigger, so that balls and other rigid bodies do
    /// not bounce off the larger box.
    /// </summary>
    public static void SetTouchBox(this BoxCollider collider, Vector3 size, Vector3 centre)
    {
        collider.Size = size;
        collider.Centre = centre;
        collider.IsTrigger = true;
    }

    /// <summary>Sets the camera position, and the pivot about which the camera turns when the player tilts the device.</summary>
    public static void SetCamera(this TransitionData data, Vector3 position, Vector3 pivot)
    {
        data.cameraRef.LocalPosition = position;
        data.gyroPivotRef.LocalPosition = pivot;
    }

    /// <summary>Adds a particle effect to the scene and returns its particle system.</summary>
    public static ParticleSystem AddParticleEffect(this Scene scene, ParticleEffect spray, Vector3 position, Transform? parent = null,
        float scale = 1) =>
        scene.Add(spray, position, scale: scale, parent: parent).Require<ParticleSystem>();
}
