namespace Mobbi.TrainSetGo;

/// <summary>Extension methods for objects of the train wash that emit drops or bubbles when they are tapped.</summary>
static class SprayResponses
{
    /// <summary>Makes an object emit particles when it is tapped, with a sound and an optional movement.</summary>
    public static void AddSprayResponse(this SceneObject sceneObject, string sound, ParticleSystem particles, int count,
        string? movement = null) => sceneObject.AddTapResponse(sound, movement).Tapped += () => particles.Emit(count);

    /// <summary>Adds a particle system that only emits particles when it is played.</summary>
    public static ParticleSystem AddIdleParticles(this StationGround ground, ParticleEffect kind, Vector3 position)
    {
        var particles = ground.Add(kind, position).Require<ParticleSystem>();
        particles.Rate = 0;
        return particles;
    }
}
