using Mobbi;
using Toybox.Synth;

namespace Toybox.Framework.Tests;

public sealed class ParticleSoundTests
{
    [Fact]
    public void Particles_make_a_sound_when_they_hit_an_object()
    {
        World.Start();
        var source = AddDrum(distance: 3);
        new SceneObject(name: "Jet").Add<ParticleSystem>(static jet =>
        {
            jet.Speed = 6;
            jet.CollisionLayers = 1;
            jet.Shape = EmissionShape.Cone(angle: 1, radius: .01f);
        });
        World.Simulate(.3f);
        Assert.False(source.IsPlaying);

        World.Simulate(.7f);
        Assert.True(source.IsPlaying);
    }

    static SoundSource AddDrum(float distance)
    {
        var drum = new SceneObject(name: "Drum") { Transform = { Position = new(0, 0, distance) } };
        drum.Add<BoxCollider>();
        var source = drum.Add<SoundSource>();
        drum.Add<ParticleCollisionAudioHandler>(sound =>
        {
            sound.aSource = source;
            sound.collisionAudio = new("tock", Audio.Silence(1));
        });
        return source;
    }
}
