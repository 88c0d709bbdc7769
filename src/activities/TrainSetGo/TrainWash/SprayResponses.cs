namespace Mobbi.TrainSetGo;

/// <summary>Extension methods for objects in the train wash that emit drops or bubbles when tapped.</summary>
static class SprayResponses
{
    /// <summary>Makes an object emit a burst of particles when tapped, with a sound and an optional animation.</summary>
    public static void AddSprayResponse(this SceneObject sceneObject, string sound, ParticleSystem particles, int count,
        string? movement = null) => sceneObject.AddTapResponse(sound, movement).Tapped += () => particles.Emit(count);

    /// <summary>Adds a particle system with an emission rate of 0, for bursts on demand.</summary>
    public static ParticleSystem AddIdleParticles(this StationGround ground, ParticleEffect kind, Vector3 position)
    {
        var particles = ground.Add(kind, position).Require<ParticleSystem>();
        particles.Rate = 0;
        return particles;
    }
}
