namespace Mobbi.WinterHoliday;

/// <summary>Reindeer that rises into the air as more presents are given away.</summary>
static class ReindeerPrefab
{
    /// <summary>Adds the reindeer to the grotto.</summary>
    public static ReinDeer AddTo(SubScene scene)
    {
        var body = scene.Add(Toy.Animal("reindeer"), new(5, 0, 1.1f), yaw: 225, scale: 1.4f);
        body.Require<Animator>().Controller = WinterAnimators.Animals;
        var reindeer = body.AddCharacter<ReinDeer>(deer =>
        {
            deer.spiritGoAwayRate = .05f;
            deer.levitatingHeight = 1.6f;
            deer.bigStarsParticleSystem = scene.Add(ParticleEffect.Sparkles, new(0, 1.7f, 0), scale: 1.6f, parent: body.Transform)
                .Require<ParticleSystem>();
            deer.starDustParticleSystem = scene.Add(ParticleEffect.Sparkles, new(0, 1.5f, 0), parent: body.Transform)
                .Require<ParticleSystem>();
            deer.draggingFocalPoint = scene.AddMarker("Drag focal point", new(0, 2, -8));
            deer.reindeerLevitationClip = Sound.GetClip("magic_rise");
            deer.onTapSparklesClips = [Sound.GetClip("sfx_jingles"), Sound.GetClip("sfx_twinkle")];
        });
        SnowFootprints.Follow(body);
        return reindeer;
    }
}
