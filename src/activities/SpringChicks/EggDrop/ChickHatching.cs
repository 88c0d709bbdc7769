namespace Mobbi.SpringToLife;

/// <summary>Hatching of the chick once the egg is in the nest.</summary>
sealed class ChickHatching(Egg egg)
{
    /// <summary>How long the hatched chick is shown before the level ends, in seconds.</summary>
    const float CheerSeconds = 1.5f;

    SceneObject? bird;

    public bool HasHatched => bird is not null;

    /// <summary>Breaks the eggshell and makes the chick jump out.</summary>
    /// <param name="doOnComplete">Called when the level can end.</param>
    public void HatchEgg(Action doOnComplete)
    {
        bird = egg.birdPrefab.Copy(egg.Transform.Parent, egg.Transform.Position, MobbiTottle.FacingCamera, isActive: true);
        egg.Require<EggShells>().ThrowApart();
        Sound.PlayIfIdle(SFX.stl_chick_chirping, bird.Transform);
        Sound.PlayIfIdle(SFX.rem_kids_cheer);
        var chick = bird.Transform;
        Tweening.Sequence(egg)
            .Append(chick.JumpLocalTo(chick.LocalPosition, height: .4f, seconds: 1))
            .Join(chick.PunchAroundAxis(chick.Forward, 25, seconds: 1))
            .Join(() => egg.crackParticle.Play())
            .Wait(CheerSeconds)
            .WhenDone(doOnComplete);
    }

    public void RemoveBird()
    {
        bird?.Destroy();
        bird = null;
    }
}
