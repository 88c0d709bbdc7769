using Toybox.Toys.Sounds;

namespace Mobbi.MarketFair;

/// <summary>A place of the fair, at half size.</summary>
abstract class FairPlace : SubScene
{
    public override float ToySize => .5f;

    protected override SoundBook Book => FairSounds.Book;

    /// <summary>Sprays that play together, and only when they are asked to.</summary>
    protected VFXHelper AddEffect(string name, params ReadOnlySpan<ParticleSystem> sprays)
    {
        var effect = Add<VFXHelper>(name: name);
        effect.particles = [.. sprays];
        return effect;
    }

    /// <summary>Cannons of paper at both edges of the picture, wherever those are.</summary>
    protected VFXHelper AddPartyCannons()
    {
        var left = Cannon("Left cannon", -38);
        var right = Cannon("Right cannon", 38);
        var party = AddEffect("Confetti", left, right);
        party.matchScreenSize = true;
        party.leftParticle = left;
        party.rightParticle = right;
        party.offset = .4f;
        return party;

        ParticleSystem Cannon(string name, float lean) =>
            Add(ParticleEffect.Confetti, parent: Add(name, new(0, 1.5f, -1), new(0, 0, lean)).Transform).Require<ParticleSystem>();
    }
}
