namespace Mobbi.FamilyCamping;

/// <summary>Extension methods with which the camping scenes set up their camera, touch areas and particle effects.</summary>
static class SceneSetup
{
    /// <summary>
    /// Sets the size of a box collider that only detects touches, so that small fingers can hit the object more easily. The collider
    /// becomes a trigger, so that balls and other rigid bodies do not bounce off the larger box.
    /// </summary>
    public static void SetTouchBox(this BoxCollider collider, Vector3 size, Vector3 centre)
    {
        collider.Size = size;
        collider.Centre = centre;
        collider.IsTrigger = true;
    }

    /// <summary>Sets the camera's position, and the pivot around which it turns when the player tilts the device.</summary>
    public static void SetCamera(this TransitionData data, Vector3 position, Vector3 pivot)
    {
        data.cameraRef.LocalPosition = position;
        data.gyroPivotRef.LocalPosition = pivot;
    }

    /// <summary>Adds a particle effect to the scene, and returns its particle system.</summary>
    public static ParticleSystem AddParticleEffect(this Scene scene, ParticleEffect spray, Vector3 position, Transform? parent = null,
        float scale = 1) =>
        scene.Add(spray, position, scale: scale, parent: parent).Require<ParticleSystem>();
}
