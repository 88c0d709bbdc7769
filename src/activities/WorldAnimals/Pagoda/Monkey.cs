namespace Mobbi.WorldAnimals;

/// <summary>Monkey that watches the matching game, strikes the gong and celebrates each pair.</summary>
public sealed class Monkey : Animal
{
    public SoundClip celebrateClip = null!;
    public SoundClip resetClip = null!;

    Coroutine? celebrating;

    public void CelebrateOneShot(bool playAudio)
    {
        SetTriggerBriefly("Happy", resetAfter: .15f);
        if (playAudio) PlayOnce(celebrateClip);
    }

    /// <summary>
    /// Makes the monkey cheer at intervals until <see cref="StopCelebrating"/> is called. Only the first cheer is audible.
    /// </summary>
    public void Celebrate() => Restart(ref celebrating, Cheer());

    public void StopCelebrating() => celebrating?.Stop();

    public void HitGong()
    {
        animator.SetTrigger("HitGong");
        StopCelebrating();
    }

    /// <summary>Plays the monkey's call when its mallet hits the gong.</summary>
    public void PlayResetClip() => PlayOnce(resetClip);

    IEnumerator<Wait> Cheer()
    {
        bool isFirst = true;
        while (true)
        {
            yield return Wait.Seconds(GameRandom.Range(2.5f, 4));
            CelebrateOneShot(playAudio: isFirst);
            isFirst = false;
        }
    }
}
