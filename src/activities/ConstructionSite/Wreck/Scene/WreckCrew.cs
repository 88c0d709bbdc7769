using static Toybox.AnimatorState;

namespace Mobbi.ConstructionSite;

/// <summary>Extension methods that add the tower builders, the worker with the jackhammer, and the seagull to the wrecking scene.</summary>
static class WreckCrew
{
    const float CrewSize = 1.3f;

    static readonly AnimatorController gullController = AnimalControllers.Animal.WithAliases("Dance = Happy")
        .With("Seagull", WhenTriggered("Freak", AnimalFlightClips.Flying with { Name = "Flutter", Length = .4f, Loops = false }),
            While("isFlying, flySpeed > -1", AnimalFlightClips.Flying, name: "ani_cs_SeagullFlying") with { SpeedParameter = "flySpeed" });

    /// <summary>Adds one of the tower builders, who stand side by side at the start of the scene.</summary>
    public static KeepOnWrecker AddBuilder(this SubScene scene, int index, BaseSnapPeg[] seats)
    {
        Vector3 position = new(-5.6f + 1.1f * index, 0, index % 2 - .5f);
        var builder = scene.AddWorker<KeepOnWrecker>(SiteModels.Crew[index], position, SiteAnimators.Rider);
        builder.itemHoldParent = builder.Object.AddChild("Load", new(0, .8f, 1.5f), new(-SegmentDelivery.CarryPitch, 0, 0)).Transform;
        builder.itemHoldParent.RestoreUnitScale();
        builder.screamSource = builder.Object.AddChild("Scream").AddSoundLoop("vo_character_weee_loop");
        builder.AddSnapPegs(seats);
        return builder;
    }

    /// <summary>Adds the worker who breaks up the bricks of a fallen tower with his jackhammer.</summary>
    public static HammerGuy AddHammerGuy(this SubScene scene, Vector3 position)
    {
        var guy = scene.AddWorker<HammerGuy>(SiteModels.Crew[5], position, SiteAnimators.Driller);
        guy.Object.GiveJackhammer();
        guy.drillLoopSource = guy.Object.AddChild("Noise").AddSoundLoop("site_jackhammer_loop");
        guy.dustParticles = scene.Add(SiteModels.CreateDust(Palette.Straw), new(0, 0, 1), parent: guy.Transform).Require<ParticleSystem>();
        return guy;
    }

    /// <summary>Adds the seagull that sits on top of the towers.</summary>
    public static void AddSeagull(this SubScene scene)
    {
        var toy = scene.Add(Toy.Animal("seagull"), new(-4, 12, 3), yaw: 160, scale: 1.4f);
        toy.Require<Animator>().Controller = gullController;
        toy.AddCharacter<Seagull>().safetyRefPos = scene.AddMarker("Safe height", new(-3.6f, 6.2f, 3));
        toy.MakeCollidersTriggers();
    }

    static T AddWorker<T>(this SubScene scene, Appearance appearance, Vector3 position, AnimatorController controller)
        where T : SiteWorker, new()
    {
        var worker = scene.AddRoundPerson<T>(appearance, position, yaw: 170, animatorController: controller);
        worker.Transform.LocalScale = new(CrewSize);
        worker.zPos = -.6f;
        worker.walkMaxSpeed = 2.6f;
        worker.Add<Walker>().Radius = .55f;
        worker.Object.MakeCollidersTriggers();
        return worker;
    }
}
