namespace Mobbi.CreativeBuilding;

/// <summary>Adds the sounds of the brick puzzles, and the confetti for finished models.</summary>
sealed class PuzzleEffectsSetup(Scene scene, FreeBuildController controller)
{
    public void AddEffects()
    {
        AddSounds();
        AddCelebration();
    }

    void AddSounds()
    {
        controller.aSourceOneShot = controller.Add<SoundSource>();
        controller.explodingBlockClip = Sound.GetClip("brick_whoosh");
        controller.tapMoveClip = Sound.GetClip("brick_movement");
        controller.starAppearClip = Sound.GetClip("sfx_default_starAppear");
        controller.starTapPlacedClip = Sound.GetClip("sfx_default_star_ping");
        controller.promptClip = Sound.GetClip("brick_prompt");
        controller.multiBlueprintSpawn = Sound.GetClip("sfx_rem_mobbi_item_appear");
    }

    void AddCelebration()
    {
        var celebration = controller.Add<Celebration>();
        controller.celebration = celebration;
        celebration.aSourceOneShot = controller.aSourceOneShot;
        celebration.celebrationClip = Sound.GetClip("sfx_default_kids_cheer");
        celebration.confettiClip = [Sound.GetClip("confetti_01"), Sound.GetClip("confetti_02"), Sound.GetClip("confetti_03")];
        celebration.celebrationConfettiC = AddConfetti(180);
        celebration.celebrationConfettiL = AddConfetti(-28);
        celebration.celebrationConfettiR = AddConfetti(28);

        SceneObject AddConfetti(float direction)
        {
            var confetti = scene.Add(ParticleEffect.Confetti);
            confetti.Transform.LocalEulerAngles = new(0, 0, direction);
            confetti.Require<ParticleSystem>().PlaysOnStart = true;
            confetti.IsActive = false;
            return confetti;
        }
    }
}
