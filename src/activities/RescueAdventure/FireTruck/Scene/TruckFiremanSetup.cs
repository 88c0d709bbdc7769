namespace Mobbi.RescueAdventure;

/// <summary>Shared setup for the two firemen on the fire engine: voice, nozzle and water jets.</summary>
static class TruckFiremanSetup
{
    /// <summary>
    /// Adds a fireman of the fire engine with a nozzle in his hand. The caller must add his spot on the fire engine and his water jets.
    /// </summary>
    public static T AddTruckFireman<T>(this SubScene scene, FireTruckSceneController game, Appearance appearance, Vector3 position,
        float yaw) where T : TruckFireman, new()
    {
        var fireman = scene.AddRoundPerson<T>(appearance, position, yaw, animatorController: RescueAnimators.Fireman);
        fireman.game = game;
        fireman.shoutClip = scene.FindSound("vo_character_woohoo");
        fireman.jumpClip = scene.FindSound("sfx_jump");
        fireman.characterWOWNoises =
            [scene.FindSound("vo_character_wow"), scene.FindSound("vo_character_weee"), scene.FindSound("vo_character_yeah")];
        fireman.audioSourceLoop = fireman.Object.AddChild("Water").AddSoundLoop(scene.FindSound("water_hose_loop"));
        fireman.nozzle = scene.AddNozzle(fireman).Transform;
        fireman.hand = fireman.nozzle.Parent!;
        return fireman;
    }

    /// <summary>Adds a water jet to a fireman's nozzle.</summary>
    /// <param name="angle">Spread angle of the jet, in degrees.</param>
    /// <param name="speed">Average speed of the drops, in units per second.</param>
    public static ParticleSystem AddWaterJet(this SubScene scene, TruckFireman fireman, float angle, float speed)
    {
        var jet = scene.AddBurst(ParticleEffect.Fountain, new(0, 0, .75f), fireman.nozzle);
        jet.Transform.LocalRotation = Quaternion.Identity;
        jet.Rate = 0;
        jet.Shape = EmissionShape.Cone(angle, radius: .04f);
        jet.Speed = (speed * .95f, speed * 1.05f);
        jet.Size = (.3f, .5f);
        jet.Lifetime = (1.1f, 1.5f);
        jet.Gravity = 12;
        jet.StartColourChoices = [Palette.Sky.Mix(Palette.Milk, .35f), Palette.Sky.Mix(Palette.Milk, .7f)];
        return jet;
    }
}
