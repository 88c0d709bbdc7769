namespace Mobbi.WorldAnimals;

/// <summary>Strikes the gong, and cheers every pair.</summary>
public sealed class Monkey : Animal
{
    Coroutine? celebrating;

    public SoundClip celebrateClip = null!;
    public SoundClip resetClip = null!;

    public void CelebrateOneShot(bool playAudio)
    {
        Trigger("Happy", .15f);
        if (playAudio) PlayOnce(celebrateClip);
    }

    /// <summary>Cheers over and over, but is heard only once.</summary>
    public void Celebrate() => Restart(ref celebrating, Cheer());

    public void StopCelebrating() => celebrating?.Stop();

    public void HitGong()
    {
        animator.SetTrigger("HitGong");
        StopCelebrating();
    }

    /// <summary>As the mallet comes down.</summary>
    public void PlayResetClip() => PlayOnce(resetClip);

    IEnumerator<Wait> Cheer()
    {
        for (bool isFirst = true; ; isFirst = false)
        {
            yield return Wait.Seconds(Chance.Range(2.5f, 4));
            CelebrateOneShot(isFirst);
        }
    }
}
