namespace Mobbi.RescueAdventure;

/// <summary>Adds the police officer and his two-sided sign to the pedestrian crossing.</summary>
static class PoliceManSetup
{
    /// <summary>Adds the police officer on the near pavement.</summary>
    public static PoliceMan AddPoliceMan(this SubScene scene)
    {
        var man = scene.AddRoundPerson<PoliceMan>(Characters.PoliceOfficer, new(2.15f, 0, -.75f), yaw: 192, scale: 1.18f,
            animatorController: RescueAnimators.PoliceMan);
        man.negativeReaction = scene.FindSound("vo_character_no_no");
        man.shortNegativeReaction = scene.FindSound("vo_character_uh_oh");
        // Limits how far the police officer can lower his head, because the cap would hide the face from the high camera.
        man.lookRangeMin = man.lookRangeMin with { Y = 1.5f };
        // The greeting is also the sound with which the police officer prompts the player.
        man.callToAction = man.hiClip!;
        man.hiClip = null;
        man.attentionClip = scene.FindSound("conductor_whistle");
        man.headShakeTarget = scene.Add<HeadShakeTargetController>(new(1.97f, 1.6f, -1.6f)).Transform;
        man.headShakeTarget.Object.IsActive = false;
        man.sign = scene.AddSign(man);
        return man;
    }

    static Sign AddSign(this SubScene scene, PoliceMan man)
    {
        var pole = scene.Add("Sign", new(2.9f, 0, -.85f));
        var board = pole.AddChild("Board", scale: scene.ToyScale * 1.25f).WithModel(CrossingToys.Sign);
        // A press on the stop sign counts as a press on the police officer.
        board.AddTouchArea(new Vector3(2.1f, 2.4f, .8f), new(0, 3.75f, 0));
        pole.Add<SignTouch>().policeMan = man;
        return pole.Add<Sign>(sign =>
        {
            sign.signMesh = board.Transform;
            sign.hand = man.Object.Require(HoldSockets.LeftHand).Transform;
            sign.oneShotAudio = pole.Add<SoundSource>();
            sign.stopAudio = scene.FindSound("conductor_whistle_short");
            sign.goAudio = scene.FindSound("bell_ding");
            // The particles surround the stop sign's board, so those behind it are hidden.
            var wind = scene.AddBurst(ParticleEffect.Sparkles, new(0, 2.35f, 0), pole.Transform, scale: 1.7f, seconds: .5f);
            wind.Rate = 40;
            sign.windParticles = [wind];
        });
    }
}
