namespace Mobbi.RescueAdventure;

/// <summary>Adds the characters of the chase in the police station's yard: the robber and the police officer.</summary>
/// <param name="centre">Centre of the yard, in front of the police station.</param>
sealed class YardRunnerSetup(SubScene scene, Transform centre, ComedyMusicController music, PoliceStationPegs pegs)
{
    /// <summary>Adds a character of the chase in the police station's yard.</summary>
    /// <param name="grumbleSound">Name prefix of the character's grumbling sounds in the jail cell, such as "prisoner_grumble".</param>
    public T AddRunner<T>(Appearance appearance, Vector3 position, float yaw, string grumbleSound) where T : YardRunner, new()
    {
        var runner = scene.AddRoundPerson<T>(appearance, position, yaw, scale: 1.25f, animatorController: RescueAnimators.YardRunner);
        runner.AddSnapPegs([pegs.Jail.jailPeg, pegs.Toilet]);
        runner.midPoint = centre;
        runner.jail = pegs.Jail;
        runner.music = music;
        runner.ahClip = scene.FindSound("vo_character_freak_out");
        runner.flyThroughAirClip = scene.FindSound("whoosh_big");
        runner.jumpClip = scene.FindSound("boing");
        runner.angryClips = [scene.FindSound($"{grumbleSound}_01"), scene.FindSound($"{grumbleSound}_02")];
        runner.donut = AddDonut(runner);
        return runner;
    }

    Donut AddDonut(YardRunner owner)
    {
        var hand = owner.Object.Require(HoldSockets.RightHand);
        return hand.Add<Donut>(donut =>
        {
            donut.owner = owner;
            donut.donutGO = SubScene.MakeTemplate(scene.Add(Toy.Doughnut(), scale: .8f, parent: hand.Transform).DisableColliders());
            donut.donutParticles = scene.AddBurst(crumbs, default, hand.Transform, seconds: .2f);
            donut.donutUpClip = scene.FindSound("whoosh");
            donut.donutDownClip = scene.FindSound("whoosh_down");
            donut.dunutYumYumClip = scene.FindSound("vo_character_yum_yum");
            donut.dunutMunchingClip = scene.FindSound("vo_character_munch_long");
        });
    }

    static readonly ParticleEffect crumbs = new("Crumbs", static system =>
    {
        system.Model = ParticleArt.Crumb;
        system.StartColourChoices = [Palette.Straw, Palette.Honey, Palette.Cocoa];
        system.Size = (.18f, .32f);
        system.Rate = 0;
        system.Bursts.Add(new(0, 9));
        system.Speed = (.6f, 1.4f);
        system.Gravity = 4;
        system.Lifetime = .7f;
        system.Shape = EmissionShape.Cone(60);
    });
}
