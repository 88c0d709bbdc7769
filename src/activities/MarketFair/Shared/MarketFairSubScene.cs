using Toybox.Toys.Sounds;

namespace Mobbi.MarketFair;

/// <summary>Base class for the sub-scenes of the harvest fair play set. Models are half their usual size.</summary>
abstract class MarketFairSubScene : SubScene
{
    public override float ToyScale => .5f;

    protected override SoundBook SoundBook => FairSounds.Book;

    /// <summary>Adds a group of particle systems that start and stop together.</summary>
    public VFXHelper AddEffect(string name, params ReadOnlySpan<ParticleSystem> particles)
    {
        var effect = Add<VFXHelper>(name: name);
        effect.particles = [.. particles];
        return effect;
    }

    /// <summary>Makes an object a prop that figures can carry with both hands.</summary>
    public static BaseProp AddCarriedProp(SceneObject sceneObject) => sceneObject.Add<BaseProp>(static prop =>
    {
        prop.holdPosition = HoldPosition.BothHands;
        prop.returnToOrigin = false;
    });

    /// <summary>Adds confetti cannons at the left and right edges of the screen.</summary>
    protected VFXHelper AddPartyCannons()
    {
        var left = AddCannon("Left cannon", angle: -38);
        var right = AddCannon("Right cannon", angle: 38);
        var effect = AddEffect("Confetti", left, right);
        effect.matchScreenSize = true;
        effect.leftParticle = left;
        effect.rightParticle = right;
        effect.offset = .4f;
        return effect;

        ParticleSystem AddCannon(string name, float angle)
        {
            var cannon = Add(name, new(0, 1.5f, -1), new(0, 0, angle));
            return Add(ParticleEffect.Confetti, parent: cannon.Transform).Require<ParticleSystem>();
        }
    }
}
