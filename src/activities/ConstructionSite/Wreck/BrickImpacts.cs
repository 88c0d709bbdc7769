namespace Mobbi.ConstructionSite;

/// <summary>Impact effects for the tower's bricks: sounds for three speed ranges, and dust for heavy impacts.</summary>
sealed class BrickImpacts(KeepOnWreckingActivityController site)
{
    readonly ImpactSoundRange light = new(minSpeed: .5f, loudestSpeed: 3);
    readonly ImpactSoundRange medium = new(minSpeed: 3, loudestSpeed: 8);
    readonly ImpactSoundRange heavy = new(minSpeed: 10, loudestSpeed: 15);

    /// <summary>Plays the impact sound of a collision between bricks, and emits dust if the impact is heavy.</summary>
    /// <param name="speed">Speed of the collision, in units per second.</param>
    public void Show(float speed, Vector3 position, Vector3 normal)
    {
        var source = site.wreckTower.Transform;
        if (heavy.TryPlay(site.heavyCollisionClips, speed, source))
        {
            site.dustParticles.Transform.SetPose(position, Angle.LookRotation(normal));
            site.dustParticles.Emit(3);
            return;
        }
        if (!medium.TryPlay(site.mediumCollisionClips, speed, source)) light.TryPlay(site.lowCollisionClips, speed, source);
    }
}
