using Toybox.Toys.Effects;

namespace Mobbi.WorldAnimals;

/// <summary>Fireworks at random positions above the pagoda, which continue until stopped.</summary>
sealed class FireworkShow(MatchingPairGameController game)
{
    Coroutine? launching;

    public void Start() => game.Restart(ref launching, LaunchPeriodically());

    public void Stop() => launching?.Stop();

    IEnumerator<Wait> LaunchPeriodically()
    {
        PlayRandomClip(game.fireworksHisses);
        yield return Wait.Seconds(1);
        while (true)
        {
            Launch();
            yield return Wait.Seconds(GameRandom.Range(.1f, 1));
        }
    }

    void Launch()
    {
        Vector3 position = game.Transform.PointFromWorld(game.GetRandomPosForFireworks());
        var firework = FireworkEffects.Firework.Instantiate(game.Transform, position, isActive: false);
        firework.Require<ParticleSystem>().StartColourChoices = [game.GetRandomColorForFireworks(), RgbaColour.White];
        firework.IsActive = true;
        PlayRandomClip(game.fireworkBangs);
        bool hisses = GameRandom.Range(0, 5) == 0;
        if (hisses) PlayRandomClip(game.fireworksHisses);
    }

    void PlayRandomClip(SoundClip[] clips) => game.aSource.PlayOneShot(GameRandom.Pick(clips));
}
